import { switchPage } from "@/framework/base-models/page";
import { openPortal } from "@/framework/base-models/portal";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { findComponent, registerComponent } from "@/framework/registry";
import type { MenuItem } from "./menu-item";

const functions: Record<string, (dashboard: DashboardModel, params: string) => unknown> = {
  showFatcaForm: (dashboard) => dashboard.loadComponent("fatca-form"),
  openGoldBond: (dashboard, params) => dashboard.notices.push({ kind: "redirectModal", name: "gold-bonds", params }),
  openWindowFromDBURL: (_, params) => openPortal(params),
};

/** Does what a menu entry stands for, once `wait` has settled. */
export async function menuOptionSelect(item: MenuItem, dashboard: DashboardModel, wait?: Promise<unknown>): Promise<void> {
  await wait;
  const { type, module, location, params = "" } = item;
  const name = item.component ?? item.name;
  if (name === "DASHBOARD") return dashboard.switchModule();
  if (type === "MODULE") return dashboard.switchModule(name);
  if (type === "PAGE") return location && switchPage(location.args, location.isSecure);
  if (type === "FUNCTION") return void functions[item.functionName ?? ""]?.(dashboard, params);
  if (module) registerComponent(name, module);
  if (type === "MODAL") {
    dashboard.modalComponent = name;
  } else if (type) {
    dashboard.notices.push({ kind: type, name, params });
  } else if (!findComponent(name, module)) {
    dashboard.loadComponent("not-available", { name });
  } else if (item.applicationType) {
    const { applicationType, moduleURL } = item;
    dashboard.loadComponent("manage-accounts", { applicationType, defaultTab: name, moduleURL, jsonData: item });
  } else {
    dashboard.loadComponent(name, { type, jsonData: item });
  }
}
