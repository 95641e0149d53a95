import { nls } from "@/extensions/resources/nls/menu";
import type { PageArguments } from "@/framework/base-models/page";
import type { Segment } from "@/framework/constants/constants";
import { trees } from "./trees";

/** An entry of the menu, or a group of them. Its name is also the key of its label. */
export interface MenuItem {
  name: string;
  /** Without one the entry opens the component of its name. */
  type?: "MODULE" | "PAGE" | "FUNCTION" | "MODAL" | "applyLoanModal" | "redirectModal";
  /** The component that it opens, where that has another name. */
  component?: string;
  /** The component's family, where the name alone doesn't tell. */
  module?: string;
  location?: { args: PageArguments; isSecure: boolean };
  functionName?: string;
  params?: string;
  /** Set for screens of the tabbed accounts area. */
  applicationType?: string;
  moduleURL?: string;
  submenus?: MenuItem[];
}

const labels: Record<string, string> = nls.menu.groups;

export const labelOf = ({ name }: Pick<MenuItem, "name">): string => labels[name] ?? name;

/** Names that stand for a module's dashboard. */
const modules = `demand-deposits term-deposits loans trends link-account-dashboard liquidity-management virtual-account-management
  supply-chain-finance facility-collateral-management mutual-funds`.split(/\s+/);

const area = (applicationType: string, moduleURL: string) => ({ applicationType, moduleURL });
const website = (params: string): Partial<MenuItem> => ({ type: "redirectModal", params });

/** What an entry does that doesn't simply open the component of its name. */
const special: Record<string, Partial<MenuItem>> = {
  ...Object.fromEntries(modules.map((name) => [name, { type: "MODULE" }])),
  "demand-deposit-details": area("demand-deposits", "demandDeposit"),
  "td-details": area("term-deposits", "deposit?module=CON&module=ISL"),
  "rd-details": area("recurring-deposit", "deposit?module=RD&taskCode=TD_N_RAS_RD"),
  "balance-certificate": { module: "certificates" },
  "service-requests-menu": { component: "service-requests-base-main" },
  "service-requests-track": { component: "service-request-list" },
  "service-requests-search": { component: "service-requests-main" },
  "fatca-form": { type: "FUNCTION", functionName: "showFatcaForm" },
  "gold-bonds": { type: "FUNCTION", functionName: "openGoldBond", params: "GOLD_BOND_URL" },
  "apply-loans": { type: "applyLoanModal" },
  Doorstep_Banking_with_Integra: website("DOORSTEP_INTEGRA_URL"),
  Doorstep_Banking_with_Atyati: website("DOORSTEP_ATYATI_URL"),
  "visa-master-si": website("VISA_MASTER_SI_URL"),
};

const itemOf = (name: string): MenuItem => ({ name, ...special[name] });

/** The whole menu of a segment's users. */
export const menuOf = (segment: Segment): MenuItem[] =>
  Object.entries(trees[segment]).map(([name, entries]) => ({ name, submenus: entries.trim().split(/\s+/).map(itemOf) }));
