import { links, premiumPages } from "@/base-models/constants/links";
import { layered } from "@/base-models/layers";
import { isAuthorised, isModuleAuthorised } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { fitsDevice } from "@/framework/elements/api/links/offered";
import { findComponent } from "@/framework/registry";
import type { MenuItem } from "./menu-item";

type Reader = Pick<DashboardContext, "fatcaCheckRequired" | "userData" | "viewsOnly">;

const ownsDashboard = ({ userData }: Reader) => userData.dashboardResponse?.resolutionLevel === "CUSTOM";
/** For forms that also show a record. Viewers can only do the latter, from the list of the records. */
const isMaker = ({ viewsOnly }: Reader) => !viewsOnly;

/** For screens that only lead to these external pages. At least one of them has to be configured. */
const leads = (...pages: (keyof typeof links)[]) => {
  const leadsSomewhere = pages.some((page) => links[page]);
  return () => leadsSomewhere;
};

/** For insurances. They start once the premium is paid on the insurer's page, so that page has to be configured. */
const insures = (kind: keyof typeof premiumPages) => () => !!premiumPages[kind]();

/** For a form in which only the bank's version lets the user choose a card. The product's is opened from a card's own page. */
const ofBank = () => !!layered({ bank: true });

/** Further conditions for some entries, besides the user's rights. */
const needed: Record<string, (reader: Reader) => boolean> = {
  "fatca-form": (reader) => reader.fatcaCheckRequired,
  "dashboard-create": (reader) => !ownsDashboard(reader),
  "view-dashboard-design": ownsDashboard,
  "debit-card-hotlisting": ofBank,
  "apply-for-pos": leads("pointOfSale"),
  "kisan-services": leads("chainFinance", "equipmentLoans", "cropAdvisory", "marketPrices", "weather", "marketPlace"),
  "tata-aig": insures("accident"),
  Bajaj_allianz_Health_insurance: insures("health"),
  Bajaj_allianz_Home_insurance: insures("home"),
  Bajaj_allianz_Motor_insurance: insures("motor"),
  Bajaj_allianz_Travel_insurance: insures("travel"),
  "virtual-account": isMaker,
  "virtual-entity-create": isMaker,
  "virtual-multi-currency-account": isMaker,
};

/**
 * True if an entry can be opened: its screen exists, and the user has the right. If the active layer lacks the screen in the entry's own
 * family, another family's screen of that name is opened instead.
 */
export function mayOpenEntry({ name, type, component = name }: MenuItem): boolean {
  if (type === "MODULE") return isModuleAuthorised(component);
  // Entries of other types open no screen of this name. `applyLoanModal` also leads to a form, after a notice.
  return (type && type !== "applyLoanModal") || (!!findComponent(component) && isAuthorised(component));
}

/** Returns the menu without the entries that the user can't open, and without groups that become empty. */
export const filterMenu = (items: MenuItem[], reader: Reader): MenuItem[] =>
  items.flatMap((item) => {
    if (!item.submenus) return (needed[item.name]?.(reader) ?? true) && fitsDevice(item.name) && mayOpenEntry(item) ? item : [];
    const submenus = filterMenu(item.submenus, reader);
    return submenus.length ? { ...item, submenus } : [];
  });
