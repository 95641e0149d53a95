import { expect, test } from "vitest";
import { setAuthorised } from "@/framework/component";
import { configuration } from "@/framework/constants/constants";
import { filterMenu } from "./filter-menu";
import type { MenuItem } from "./menu-item";

const menu: MenuItem[] = [
  { name: "ACCOUNTS_TITLE", submenus: [{ name: "loans", type: "MODULE" }, { name: "cheque-stop-unblock" }, { name: "no-such-screen" }] },
  { name: "TAX_Center", submenus: [{ name: "direct_tax", submenus: [{ name: "online_tax_payment", component: "direct-tax" }] }] },
  { name: "ACCOUNTS_PROFILE", submenus: [{ name: "fatca-form" }, { name: "dashboard-create" }, { name: "view-dashboard-design" }] },
];
const userOf = (resolutionLevel: string) => ({ dashboardResponse: { resolutionLevel, dashboardDTOs: [] } });
const names = (items: MenuItem[]): string[] =>
  items.flatMap(({ name, submenus }) => (submenus ? [`${name}(`, ...names(submenus), ")"] : name));

test.each([
  [
    "what is forbidden goes, and with it the groups that hold nothing else",
    [],
    [],
    false,
    "MODULE",
    "ACCOUNTS_TITLE( no-such-screen ) ACCOUNTS_PROFILE( dashboard-create )",
  ],
  [
    "an entry is judged by the screen that it opens",
    ["direct-tax", "cheque-stop-unblock"],
    ["loans"],
    true,
    "CUSTOM",
    "ACCOUNTS_TITLE( loans cheque-stop-unblock no-such-screen ) TAX_Center( direct_tax( online_tax_payment ) ) ACCOUNTS_PROFILE( fatca-form view-dashboard-design )",
  ],
])("%s", (_, components, modules, fatcaCheckRequired, level, left) => {
  configuration.componentAccessControlEnabled = true;
  setAuthorised(components, modules);
  expect(names(filterMenu(menu, { fatcaCheckRequired, userData: userOf(level) })).join(" ")).toBe(left);
});
