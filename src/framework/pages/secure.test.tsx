import { waitFor } from "@testing-library/react";
import { afterEach, expect, it, vi } from "vitest";
import { bank, signIn } from "@/test/bank";

const begin = vi.hoisted(() => vi.fn(() => new Promise(() => {})));
vi.mock("./start", () => ({ startPage: async () => {} }));
vi.mock("@/framework/elements/core/dashboard/dashboard", () => ({ createDashboard: () => ({ begin }) }));

afterEach(() => Reflect.deleteProperty(document, "prerendering"));

it("asks the bank nothing while the browser runs the page ahead, and begins once it is shown", async () => {
  Object.defineProperty(document, "prerendering", { value: true, configurable: true });
  const awaited = vi.spyOn(document, "addEventListener");
  signIn("retail");
  const page = import("./secure");
  await waitFor(() => expect(awaited).toHaveBeenCalledWith("prerenderingchange", expect.anything(), expect.anything()));
  expect([bank.calls, begin.mock.calls]).toEqual([[], []]);
  document.dispatchEvent(new Event("prerenderingchange"));
  await page;
  expect(begin).toHaveBeenCalled();
  await vi.dynamicImportSettled(); // the home's code, which nothing here waits for
});
