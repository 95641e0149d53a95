import type { PageArguments } from "@/base-models/page";
import type { UserSegment } from "@/records/users";
import { type Tree, trees } from "./trees";

/** An entry of the menu, or a group of them. Its name is also the key of its label. */
export interface MenuItem {
  name: string;
  /** Without a type, the entry opens the component of its name. */
  type?: "MODULE" | "PAGE" | "FUNCTION" | "MODAL" | "applyLoanModal" | "redirectModal";
  /** The component that it opens, if that has another name. */
  component?: string;
  /** The component's family, if the name alone isn't clear. */
  module?: string;
  location?: { args: PageArguments; isSecure: boolean };
  functionName?: string;
  params?: string;
  /** Set for screens of the tabbed accounts area. */
  applicationType?: string;
  moduleURL?: string;
  submenus?: MenuItem[];
  /** The entry's group, if its label is unclear without it. */
  group?: string;
}

/** The entries that open a module's dashboard. */
const modules = `demand-deposits term-deposits loans trends link-account-dashboard liquidity-management virtual-account-management
  supply-chain-finance credit-facility mutual-funds wallet`.split(/\s+/);

const area = (applicationType: string, moduleURL: string) => ({ applicationType, moduleURL });
const opens = (component: string) => ({ component });
const website = (params: string): Partial<MenuItem> => ({ type: "redirectModal", params });

/** The entries that do something else than open the component of their name. */
const special: Record<string, Partial<MenuItem>> = {
  ...Object.fromEntries(modules.map((name) => [name, { type: "MODULE" }])),
  "demand-deposit-details": area("demand-deposits", "demandDeposit"),
  "balance-certificate": { module: "certificates" },
  "service-requests-menu": opens("service-requests-base-main"),
  // Credit cards have a list of this name, too.
  "service-requests-track": { component: "service-request-list", module: "demand-deposits" },
  CC_OVERVIEW: { type: "MODULE", component: "creditcard" },
  "Credit-Card-Payment": opens("credit-card-payment"),
  discrepancies: opens("customer-acceptance-nav-bar"),
  "service-requests-search": opens("service-requests-main"),
  aggreate_accounts_list: opens("aggregate-accounts-list"),
  online_tax_payment: opens("direct-tax"),
  pay_direct_tax_regenerate_challan: opens("direct-tax"),
  pay_gst: opens("goods-service-tax"),
  check_gst_payment_status: opens("goods-service-tax"),
  generate_receipt: opens("goods-service-tax"),
  "apply-education-loan": opens("add-on-services"),
  "customer-support": opens("contact-us"),
  nps_open_account: opens("national-pension-system"),
  nps_deposit: opens("national-pension-system"),
  "gold-bonds": { type: "FUNCTION", functionName: "openGoldBond", params: "GOLD_BOND_URL" },
  origination: opens("maintenance-base"),
  "wallet-reports": { component: "report", module: "wallet" },
  "apply-loans": { type: "applyLoanModal" },
  Doorstep_Banking_with_Integra: website("DOORSTEP_INTEGRA_URL"),
  Doorstep_Banking_with_Atyati: website("DOORSTEP_ATYATI_URL"),
  "visa-master-si": website("VISA_MASTER_SI_URL"),
};

/** The entries whose label is unclear outside their group, such as "Top Up". */
const brief = new Set(
  `td-topup td-amend rd-amend demand-deposit-statement-request term-deposit-statement-request recurring-deposit-statement-request
  term-deposit-transactions recurring-deposit-transactions loan-transactions loan-repayment agri-loan-repayment auto-pay request-pin
  transfer-payee-upi adhoc-transfer-vpa upi-request-money upi-pending-request split-money-list transaction-history
  demat-account-details debtor-money-request`.split(/\s+/),
);

const itemsOf = (names: string, group: string): MenuItem[] =>
  names
    .split(/\s+/)
    .filter(Boolean)
    .map((name) => ({ name, ...special[name], ...(brief.has(name) && { group }) }));

const groupsOf = (tree: Tree): MenuItem[] =>
  Object.entries(tree).map(([name, content]) => {
    const [entries, groups] = typeof content === "string" ? [content, {}] : content;
    return { name, submenus: [...itemsOf(entries, name), ...groupsOf(groups)] };
  });

/** The whole menu of a segment's users. */
export const menuOf = (segment: UserSegment): MenuItem[] => groupsOf(trees[segment]);

/** Returns every entry with the groups that contain it, the outermost first. */
export const menuEntriesOf = (items: MenuItem[], way: MenuItem[] = []): { item: MenuItem; way: MenuItem[] }[] =>
  items.flatMap((item) => (item.submenus ? menuEntriesOf(item.submenus, [...way, item]) : { item, way }));

/**
 * Returns the entries that the search finds: those of the menu, and the logout. For all users but customers, also the home, where approvers
 * find what awaits their approval.
 */
export const entriesToFind = (segment: UserSegment, menu: MenuItem[]): ReturnType<typeof menuEntriesOf> => [
  ...(segment === "RETAIL" ? [] : [{ item: { name: "DASHBOARD" }, way: [] }]),
  ...menuEntriesOf(menu),
  { item: { name: "logout", type: "FUNCTION", functionName: "signOut" }, way: [] },
];
