/*
 * Runs small menus through `filterMenu` and `mayOpenEntry` and compares what remains for different
 * rights, readers, layers and configured pages. The conditions come partly from the arguments and
 * partly from shared state: the `configuration` flag, the rights given to `setAuthorised` and
 * attributes of the root element. That state has to be set before the call that depends on it.
 */
import { expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { setAuthorised } from "@/framework/component";
import { filterMenu, mayOpenEntry } from "./filter-menu";
import type { MenuItem } from "./menu-item";

const menu: MenuItem[] = [
  { name: "ACCOUNTS_TITLE", submenus: [{ name: "loans", type: "MODULE" }, { name: "cheque-stop-unblock" }, { name: "no-such-screen" }] },
  { name: "TAX_Center", submenus: [{ name: "direct_tax", submenus: [{ name: "online_tax_payment", component: "direct-tax" }] }] },
  { name: "virtual-account-main", submenus: [{ name: "virtual-account-search" }, { name: "virtual-account" }] },
  {
    name: "ACCOUNTS_PROFILE",
    submenus: ["fatca-form", "dashboard-create", "view-dashboard-design"].map((name) => ({ name, type: "FUNCTION" })),
  },
];
const userOf = (resolutionLevel: string) => ({ dashboardResponse: { resolutionLevel, dashboardDTOs: [] } });
/**
 * Writes groups with brackets, so that the nesting is compared, too. A group left without entries
 * would still show up, as `TAX_Center( )`.
 */
const names = (items: MenuItem[]): string[] =>
  items.flatMap(({ name, submenus }) => (submenus ? [`${name}(`, ...names(submenus), ")"] : name));

// In the first row, `dashboard-create` remains without any rights, since entries of type FUNCTION
// skip that check and the level isn't CUSTOM. In the second, `virtual-account` goes although it is
// authorised, since the reader may only view.
test.each([
  [
    "entries that are forbidden or don't exist are removed, and so are groups that become empty",
    [],
    [],
    false,
    "MODULE",
    "ACCOUNTS_PROFILE( dashboard-create )",
  ],
  [
    "an entry's rights are those of the screen that it opens",
    ["direct-tax", "cheque-stop-unblock", "virtual-account", "virtual-account-search"],
    ["loans"],
    true,
    "CUSTOM",
    "ACCOUNTS_TITLE( loans cheque-stop-unblock ) TAX_Center( direct_tax( online_tax_payment ) ) virtual-account-main( virtual-account-search ) ACCOUNTS_PROFILE( fatca-form view-dashboard-design )",
  ],
])("%s", (_, components, modules, fatcaCheckRequired, level, left) => {
  configuration.componentAccessControlEnabled = true;
  setAuthorised(components, modules);
  expect(names(filterMenu(menu, { fatcaCheckRequired, userData: userOf(level), viewsOnly: true })).join(" ")).toBe(left);
});

test("with the bank's layer off, a menu entry opens the product's screen of the same name", () => {
  document.documentElement.dataset.bankLayer = "off";
  setAuthorised(["balance-certificate"], []);
  expect(mayOpenEntry({ name: "balance-certificate", module: "certificates" })).toBe(true);
  // The product's form for blocking a card needs a card that was chosen before, which the menu can't provide.
  configuration.componentAccessControlEnabled = false;
  // A function, since `ofBank` asks for the layer at each filtering, so the same entry can be
  // tried before and after the switch.
  const block = () =>
    filterMenu([{ name: "debit-card-hotlisting" }], { fatcaCheckRequired: false, userData: userOf("MODULE"), viewsOnly: false });
  expect(block()).toEqual([]);
  document.documentElement.dataset.bankLayer = "";
  expect(block()).toHaveLength(1);
});

test("entries that need an external page are hidden if that page isn't configured", async () => {
  // `leads` looks at its links just once, while its module loads, so the modules have to be loaded
  // again after this change.
  delete document.documentElement.dataset.sandbox;
  vi.resetModules();
  // The flag has to be set on the new `configuration`, as the one imported at the top belongs to
  // the old modules.
  const [{ filterMenu }, { configuration }] = await Promise.all([import("./filter-menu"), import("@/base-models/constants/constants")]);
  configuration.componentAccessControlEnabled = false;
  const entries = [{ name: "apply-for-pos" }, { name: "cheque-stop-unblock" }, { name: "kisan-services" }, { name: "tata-aig" }];
  expect(names(filterMenu(entries, { fatcaCheckRequired: false, userData: userOf("MODULE"), viewsOnly: false }))).toEqual([
    "cheque-stop-unblock",
  ]);
});
