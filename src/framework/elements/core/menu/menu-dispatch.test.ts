import { expect, test, vi } from "vitest";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { menuOptionSelect } from "./menu-dispatch";

// No entry of the product's own is of these kinds. The bank's may be.
test("an entry can lead to another page or into a modal window, and wait before it does", async () => {
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  const dashboard = { modalComponent: null, loadNamed: vi.fn() } as unknown as DashboardModel;
  await menuOptionSelect({ name: "sign-in", type: "PAGE", location: { args: { module: "login" }, isSecure: false } }, dashboard);
  expect(left).toHaveBeenCalledWith("/index.html?module=login");

  let goOn = () => {};
  const ready = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  const chosen = menuOptionSelect({ name: "offers", type: "MODAL" }, dashboard, ready);
  expect(dashboard.modalComponent).toBeNull();
  goOn();
  await chosen;
  expect(dashboard.modalComponent).toBe("offers");
  expect(dashboard.loadNamed).not.toHaveBeenCalled();
});
