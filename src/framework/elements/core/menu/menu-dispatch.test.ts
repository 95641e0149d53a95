/*
 * Calls the dispatcher directly with two made-up entries and a dashboard reduced to the members
 * that these cases touch, so no screen is rendered.
 */
import { expect, test, vi } from "vitest";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { menuOptionSelect } from "./menu-dispatch";

// None of the product's own entries has these types, but the bank's may.
test("a menu entry can open another page or a dialog, after waiting for something else", async () => {
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  const dashboard = { modalComponent: null, loadNamed: vi.fn() } as unknown as DashboardModel;
  await menuOptionSelect({ name: "sign-in", type: "PAGE", location: { args: { module: "login" }, isSecure: false } }, dashboard);
  expect(left).toHaveBeenCalledWith("/index.html?module=login");

  let goOn = () => {};
  const ready = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // Not awaited yet: the call stops at `await wait`, so the next check sees the state before
  // `ready` resolves.
  const chosen = menuOptionSelect({ name: "offers", type: "MODAL" }, dashboard, ready);
  expect(dashboard.modalComponent).toBeNull();
  goOn();
  await chosen;
  expect(dashboard.modalComponent).toBe("offers");
  expect(dashboard.loadNamed).not.toHaveBeenCalled();
});
