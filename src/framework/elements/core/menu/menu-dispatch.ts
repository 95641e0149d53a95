/*
 * Turns a menu entry into an action on the dashboard, the page or a portal. The fields are checked
 * in a fixed order, and the first case that matches ends the call. What is left is loaded as a
 * component.
 */
import { switchPage } from "@/base-models/page";
import { findPortal, openPortal } from "@/base-models/portal";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { findComponent } from "@/framework/registry";
import { signOut } from "@/framework/session/sign-out";
import { entryLabel } from "./label";
import type { MenuItem } from "./menu-item";

/** Asks the user before an external page is opened. */
async function redirect(dashboard: DashboardModel, name: string, property: string): Promise<void> {
  const address = await findPortal(property);
  if (address) dashboard.notices.push({ kind: "redirectModal", name, address });
}

const functions: Record<string, (dashboard: DashboardModel, params: string) => unknown> = {
  openGoldBond: (dashboard, params) => redirect(dashboard, "gold-bonds", params),
  openWindowFromDBURL: (_, params) => openPortal(params),
  signOut,
};

/** Carries out a menu entry, after waiting for `wait`. */
export async function menuOptionSelect(item: MenuItem, dashboard: DashboardModel, wait?: Promise<unknown>): Promise<void> {
  await wait;
  const { type, module, location, params = "", applicationType, moduleURL } = item;
  // `component` wins over `name`: CC_OVERVIEW has the type MODULE and the component `creditcard`,
  // so it ends in `switchModule("creditcard")`.
  const name = item.component ?? item.name;
  if (name === "DASHBOARD") return dashboard.switchModule();
  if (type === "MODULE") return dashboard.switchModule(name);
  if (type === "PAGE") return location && switchPage(location.args, location.isSecure);
  // A name that isn't in the table does nothing. The function's result is dropped, so nobody waits
  // for it here.
  if (type === "FUNCTION") return void functions[item.functionName ?? ""]?.(dashboard, params);
  if (type === "applyLoanModal") return void dashboard.notices.push({ kind: type });
  if (type === "redirectModal") return redirect(dashboard, name, params);
  if (type === "MODAL") {
    dashboard.modalComponent = name;
    return;
  }
  // Only a registered component with an `applicationType` becomes a tab of `manage-accounts`.
  if (applicationType && findComponent(name, module)) {
    dashboard.loadComponent("manage-accounts", { applicationType, defaultTab: name, moduleURL, jsonData: item });
  } else {
    // The module becomes a prefix: `wallet-reports` loads `wallet/report`.
    dashboard.loadNamed(module ? `${module}/${name}` : name, {
      type,
      jsonData: item,
      place: item.group && entryLabel({ name: item.group }),
    });
  }
}
