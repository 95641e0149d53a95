import { expect, test, vi } from "vitest";

test("every area loads on a server, where there is no page", async () => {
  vi.resetModules();
  vi.stubGlobal("document", undefined);
  const failure = vi.spyOn(console, "error").mockImplementation(() => {});
  const { loadAreas } = await import("./bank");
  await loadAreas();
  expect(failure.mock.calls).toEqual([]);
});

test("no two transactions have one name: staff and approvers tell them apart by it", async () => {
  vi.resetModules();
  const { loadAreas } = await import("./bank");
  await loadAreas();
  const { tasks } = await import("./data/tasks");
  const names = tasks.map(({ name }) => name.toLowerCase());
  expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
});
