import { links, premiumPages } from "@/base-models/constants/links";
import { layered } from "@/base-models/layers";
import { isAuthorised, isModuleAuthorised } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { fitsDevice } from "@/framework/elements/api/links/offered";
import { findComponent } from "@/framework/registry";
import type { MenuItem } from "./menu-item";

type Reader = Pick<DashboardContext, "fatcaCheckRequired" | "userData" | "viewsOnly">;

const ownsDashboard = ({ userData }: Reader) => userData.dashboardResponse?.resolutionLevel === "CUSTOM";
/** A form that shows a record, too: to a viewer this alone, from where the record is listed. */
const isMaker = ({ viewsOnly }: Reader) => !viewsOnly;

/** Screens that only lead to outside pages, with these. One of them has to be set up. */
const leads = (...pages: (keyof typeof links)[]) => {
  const leadsSomewhere = pages.some((page) => links[page]);
  return () => leadsSomewhere;
};

/** An insurance holds once its premium is paid on the insurer's page. */
const insures = (kind: keyof typeof premiumPages) => () => !!premiumPages[kind]();

/** The product begins with a card, on its own page: only the bank's form has it chosen. */
const ofBank = () => !!layered({ bank: true });

/** Entries that are not for everybody, whatever the user may open. */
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

/** Only what is there can be opened. Where a layer lacks the family that is meant, another's screen of that name stands in for it. */
export function mayOpenEntry({ name, type, component = name }: MenuItem): boolean {
  if (type === "MODULE") return isModuleAuthorised(component);
  // After a word about what is needed for it, this one leads to a form, too.
  return (type && type !== "applyLoanModal") || (!!findComponent(component) && isAuthorised(component));
}

/** The menu without what the user may not open, and without the groups that this leaves empty. */
export const filterMenu = (items: MenuItem[], reader: Reader): MenuItem[] =>
  items.flatMap((item) => {
    if (!item.submenus) return (needed[item.name]?.(reader) ?? true) && fitsDevice(item.name) && mayOpenEntry(item) ? item : [];
    const submenus = filterMenu(item.submenus, reader);
    return submenus.length ? { ...item, submenus } : [];
  });
