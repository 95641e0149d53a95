/*
 * Loads the signed-in page's script as if the browser were prerendering it, then makes the page
 * visible. Rendering and the dashboard are mocked, so the test sees only when `begin` is called
 * and what the bank is asked.
 */
import { waitFor } from "@testing-library/react";
import { afterEach, expect, it, vi } from "vitest";
import { expectHome } from "@/framework/elements/core/dashboard/first-widgets";
import { bank, signIn } from "@/test/bank";

/**
 * Hoisted, as the mocks below are set up before the imports. Its promise never settles, so nothing
 * that the page loads after `begin` starts.
 */
const begin = vi.hoisted(() => vi.fn(() => new Promise(() => {})));
vi.mock("./start", () => ({ startPage: async () => {} }));
vi.mock("@/framework/elements/core/dashboard/dashboard", () => ({ createDashboard: () => ({ begin }) }));

afterEach(() => Reflect.deleteProperty(document, "prerendering"));

it("makes no requests while the browser prerenders the page, and requests the accounts at once after a login", async () => {
  Object.defineProperty(document, "prerendering", { value: true, configurable: true });
  const awaited = vi.spyOn(document, "addEventListener");
  signIn("retail");
  await expectHome("home");
  // Not awaited here, as the import can't finish until the page is shown.
  const page = import("./secure");
  await waitFor(() => expect(awaited).toHaveBeenCalledWith("prerenderingchange", expect.anything(), expect.anything()));
  expect([bank.calls, begin.mock.calls]).toEqual([[], []]);
  Reflect.deleteProperty(document, "prerendering");
  document.dispatchEvent(new Event("prerenderingchange"));
  await page;
  expect(begin).toHaveBeenCalled();
  await waitFor(() => expect(bank.calls.map(({ address }) => address)).toContain("GET accounts"));
  await vi.dynamicImportSettled(); // the home's code, which nothing here waits for
});
