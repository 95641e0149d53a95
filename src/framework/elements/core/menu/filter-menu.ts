import { getAuthorisedComponentList } from "@/framework/component";
import { configuration } from "@/framework/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import { findComponent } from "@/framework/registry";
import type { MenuItem } from "./menu-item";

/** What the user may open. A screen that doesn't exist yet is forbidden to nobody: its entry says so when it is chosen. */
export function filterMenu(items: MenuItem[], dashboard: Pick<DashboardContext, "fatcaCheckRequired">): MenuItem[] {
  const mayOpen = ({ name, type, module }: MenuItem) => {
    if (name === "fatca-form" && !dashboard.fatcaCheckRequired) return false;
    if (!configuration.componentAccessControlEnabled) return true;
    if (type === "MODULE") return getAuthorisedComponentList("DASHBOARD").has(name);
    return type !== undefined || getAuthorisedComponentList().has(name) || !findComponent(name, module);
  };
  return items.flatMap((item) => {
    if (!item.submenus) return mayOpen(item) ? [item] : [];
    const submenus = filterMenu(item.submenus, dashboard);
    return submenus.length ? [{ ...item, submenus }] : [];
  });
}
