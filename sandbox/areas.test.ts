/*
 * Checks rules that hold across all areas together, such as unique names and consistent
 * transaction codes, and that the areas load without a browser. Each test resets the module
 * registry and then imports what it needs dynamically, so that it starts with fresh module state.
 * Some tests load the areas through the bank, others read the resources from the area modules
 * directly. Most assertions compare a list of offenders with an empty one, so that a failure names
 * them.
 */
import { expect, test, vi } from "vitest";
import type { Area, Resource } from "./server/resource";

/**
 * Without `eager`, the glob gives functions that load a module when called, which lets each test
 * load the areas after its reset. The pattern is one folder deep: it finds
 * `./approvals/approvals.ts`, but not `./approvals/data/approvers.ts`.
 */
const areas = import.meta.glob<Area>(["./*/*.ts", "!./{data,server}/*", "!./**/*.test.ts"], { import: "default" });

/**
 * `flat` is imported here and not at the top, so that it comes from the same module registry as
 * the areas after a reset.
 */
async function allResources(): Promise<Resource[]> {
  const { flat } = await import("./server/resource");
  return flat(await Promise.all(Object.values(areas).map((load) => load())));
}

test("every area loads on a server, without a browser's document", async () => {
  vi.resetModules();
  vi.stubGlobal("document", undefined);
  // Errors are collected instead of printed, so an area whose failure is logged and not thrown
  // still fails the test.
  const failure = vi.spyOn(console, "error").mockImplementation(() => {});
  const { loadAreas } = await import("./bank");
  await loadAreas();
  expect(failure.mock.calls).toEqual([]);
});

test("no two transactions have the same name, because staff and approvers tell them apart by it", async () => {
  vi.resetModules();
  const { loadAreas } = await import("./bank");
  await loadAreas();
  const { tasks } = await import("./data/tasks");
  const names = tasks.map(({ name }) => name.toLowerCase());
  // Keeps a name only at its second and later positions, so the failure shows just the repeated
  // ones.
  expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
});

test("every transaction that moves money tells lists how much, from where and to whom, so that repeated requests are noticed", async () => {
  vi.resetModules();
  const resources = await allResources();
  // A resource's own `lists` takes precedence over that of its task. The pattern finds codes that
  // contain `_F_` or `_AF_` or begin with `CZMTCR`. A resource without a task has an empty code
  // here and never matches.
  const silent = resources.filter(({ task, lists = task?.lists }) => /_A?F_|^CZMTCR/.test(task?.code ?? "") && !lists);
  expect(silent.map(({ task, method, address }) => `${task!.code} ${task!.name}: ${method} ${address}`)).toEqual([]);
});

test("if creating and changing a record share one transaction code, approvers can tell the two apart", async () => {
  vi.resetModules();
  const resources = await allResources();
  // The codes of all tasks that a POST carries out. A PUT with one of these codes passes only if
  // its task has `creates` set or a name that begins with "update".
  const making = new Set(resources.flatMap(({ method, task }) => (method === "POST" && task ? task.code : [])));
  const alike = resources.filter(
    ({ method, task }) => method === "PUT" && task && making.has(task.code) && !task.creates && !/^update/i.test(task.name),
  );
  expect(alike.map(({ task, address }) => `${task!.code} ${task!.name}: ${address}`)).toEqual([]);
});

test("a role can be given all entitlements of the original roles", async () => {
  vi.resetModules();
  const { loadAreas } = await import("./bank");
  await loadAreas();
  const { entitlementGroups, entitlementModules, policyOf } = await import("./data/role-policies");
  const { applicationRoles } = await import("./data/roles");
  const groups = entitlementGroups(entitlementModules()).flatMap(({ subGroupDTOs }) => subGroupDTOs);
  const offered = new Set(groups.flatMap(({ entitlements }) => entitlements.map(({ entitlementId }) => entitlementId)));
  const [{ entitlementIds }] = policyOf(applicationRoles[0]!).accessTransactionMapDTO as [{ entitlementIds: string[] }];
  expect(entitlementIds.filter((id) => !offered.has(id))).toEqual([]);
});

test("the sample records are dated from the first day, even if days pass before anyone signs in", async () => {
  vi.resetModules();
  const { createBank } = await import("./bank");
  const bank = createBank();
  // The clock moves before anyone has signed in. No month has 40 days, so a budget dated at
  // sign-in would start in a later month than the expected one.
  await bank.browser()("/sandbox/clock", { method: "POST", body: new URLSearchParams({ days: "40" }) });
  const { body } = await bank.caller("retail")("GET budget");
  expect(body.budgetDTOs[0].startDate).toBe("2027-03-01");
});
