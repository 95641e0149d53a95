import type { DashboardEntry, DashboardLayout, DashboardSize } from "./dashboards";

// The default dashboards of users and modules, which are shown until the bank has designed others.

/** A widget with its family, its width in twelfths and its inputs. */
export type PlacedWidget = [family: string, componentName: string, twelfths: number, inputs?: object];
/** A widget, or a column of them. */
type Place = PlacedWidget | { twelfths: number; widgets: PlacedWidget[] };

const activity = (type?: string): PlacedWidget => ["accounts", "recent-account-transactions", 12, { type }];
const forex: PlacedWidget = ["demand-deposits", "dd-action-card", 12];
const linksTo = (type?: string): PlacedWidget => ["dashboard", "quick-links", 12, { type }];

/** Places widgets one below the other, so that widgets in different columns needn't have the same height. */
const column = (twelfths: number, ...widgets: PlacedWidget[]): Place => ({ twelfths, widgets });
const supplyChain = (componentName: string): PlacedWidget => ["supply-chain-finance", componentName, 12];
const company = (componentName: string, twelfths = 12, inputs?: object): PlacedWidget => [
  "corporateDashboard",
  componentName,
  twelfths,
  inputs,
];

const liquidity = (componentName: string): PlacedWidget => ["liquidity-management", componentName, 12];
const virtual = (componentName: string): PlacedWidget => ["virtual-account-management", componentName, 12];

const funds = (componentName: string): PlacedWidget => ["mutual-funds", componentName, 12];

const credit = (componentName: string): PlacedWidget => ["credit-facility", componentName, 12];

const unread = company("pending-for-action-mail-box");
const notifications = company("notification");
const reports = company("reports");
const linked = (componentName: string): PlacedWidget => ["link-account-dashboard", componentName, 12];
const configurations: PlacedWidget = ["configurations", "configurations-home", 12];
const goalCategories: PlacedWidget = ["goals", "goal-category-action-card", 12, { card_text: "goal-category" }];

/** The requests that await the user's approval, and those that the user has decided on. */
const approvals: Place[] = [company("latest-pending-approvals"), company("my-approved-list")];
/** The requests that a maker has made, with their outcome. */
const workBox = company("work-box-maker");
const snapshot = company("work-snapshot");
const outcome = (...ways: PlacedWidget[]): Place[] => [column(6, snapshot, ...ways), column(6, unread, notifications)];

/** A company's assets and liabilities. */
const accounts = company("account-financial-summary");
const overview = company("financial-overview", 6);
const currencies = company("financial-position-currency");
const finances: Place[] = [
  accounts,
  overview,
  column(6, currencies, company("credit-line")),
  company("recent-payments"),
  company("payable-receivable-bills"),
  company("trade-instruments"),
];

/** The default dashboards: the home of each role, and the start page of each module. */
const layouts: Record<string, Place[]> = {
  home: [
    column(6, ["accounts", "financial-summary", 12], ["bill-payments", "my-bills", 12]),
    column(6, activity(), linksTo(), ["calculators", "tools", 12]),
    ["payments", "scheduled-payments-widget", 12],
    ["dashboard", "offers", 12],
    ["dashboard", "bank-promotional-offers", 12],
  ],
  maker: [
    workBox,
    accounts,
    company("recent-payments"),
    column(6, linksTo(), company("trade-finance-links"), company("bulk-file-upload"), unread),
    column(6, company("limits-widget", 12, { type: "USER" }), snapshot, notifications),
  ],
  checker: [...approvals, accounts, overview, column(6, currencies, unread, notifications), reports],
  viewer: [
    company("pending-for-action-viewer", 8),
    company("pending-for-action-mail-box", 4),
    ...finances,
    company("trade-finance-links"),
    notifications,
    reports,
  ],
  corporateadminmaker: [workBox, ...outcome(), reports],
  corporateadminchecker: [...approvals, unread, notifications, reports],
  adminmaker: [workBox, ...outcome(goalCategories), configurations, reports],
  adminchecker: [...approvals, unread, notifications, configurations, reports],
  creditcard: [
    ["creditcard", "summary", 12],
    ["accounts", "consolidated-accounts-list", 12],
    ["creditcard", "service-request", 6],
    ["creditcard", "inactive-cc-list", 6],
  ],
  "demand-deposits": [
    ["demand-deposits", "demand-deposit-list", 8],
    ["demand-deposits", "accounts-overview", 4],
    linksTo("demand-deposits"),
    column(
      6,
      ["demand-deposits", "demand-deposit-analysis", 12],
      ["demand-deposits", "inactive-accounts-card", 12],
      ["accounts", "statement-card", 12],
    ),
    column(6, ["demand-deposits", "demand-deposit-service-request", 12], forex),
    ["accounts", "consolidated-listing", 12],
  ],
  payments: [
    ["payments", "scheduled-payments-widget", 12],
    ["payments", "fund-transfer-history-widget", 12],
    ["calculators", "forex-calculator", 6],
    column(6, linksTo(), ["calculators", "tools", 12]),
  ],
  trends: [
    ["personal-finance-management", "spend-summary", 12, { type: "graph" }],
    ["personal-finance-management", "goals-dashboard-card", 6],
    ["personal-finance-management", "budgets-dashboard-card", 6],
  ],
  wallet: [
    ["wallets", "wallet-info-panel", 12],
    ["wallets", "wallet-alert", 12],
    ["wallets", "wallet-dashboard-activity", 8],
    ["wallets", "wallet-activity-card", 4],
  ],
  "term-deposits": [
    ["term-deposits", "td-list", 12],
    ["term-deposits", "td-summary", 12],
    column(6, ["term-deposits", "td-analysis", 12], ["term-deposits", "td-accounts-overview", 12], activity("TRD")),
    column(
      6,
      linksTo("term-deposits"),
      ["term-deposits", "td-action-card", 12],
      ["term-deposits", "td-closed", 12],
      ["term-deposits", "term-deposits-overview", 12],
    ),
  ],
  "supply-chain-finance": [
    column(6, supplyChain("invoices-timeline-widget"), supplyChain("top-programs-widget")),
    column(6, supplyChain("overdue-invoices-widget"), supplyChain("finance-maturing-widget")),
  ],
  "liquidity-management": [
    column(6, liquidity("assets-and-liabilities"), liquidity("position-by-currency"), liquidity("notification-details")),
    column(6, liquidity("position-by-region"), liquidity("top-five-sweeps")),
    liquidity("sweep-log"),
    liquidity("cross-border-sweeps"),
  ],
  "mutual-funds": [
    column(6, funds("portfolio-summary-widget"), funds("investment-details-widget"), funds("fund-reports-widget")),
    column(6, funds("investment-allocation-widget"), funds("top-bottom-funds-widget")),
    column(6, funds("performance-analysis-widget")),
    column(6, funds("mutual-funds-news"), ["dashboard", "service-advisors", 12]),
  ],
  "credit-facility": [column(6, credit("facility-synopsis")), column(6, credit("collateral-synopsis")), credit("facility-allocation")],
  "virtual-account-management": [
    virtual("virtual-account-balance"),
    column(6, virtual("virtual-entity-summary"), virtual("virtual-account-move-money"), virtual("virtual-account-cash-position")),
    column(
      6,
      virtual("virtual-account-position-by-currency"),
      virtual("remittance-identifier-information"),
      virtual("virtual-account-balances-top-four"),
    ),
    virtual("virtual-account-balance-trends"),
    virtual("virtual-account-structure"),
  ],
  "link-account-dashboard": [
    column(6, linked("external-accounts-net-worth-graph"), linked("recent-account-activity")),
    column(6, linked("external-financial-summary"), linked("link-account-payment"), linked("link-customer-account")),
  ],
  loans: [
    ["loans", "loan-listing", 12],
    column(6, ["loans", "loan-accounts-overview", 12], activity("LON"), ["loans", "loan-closed", 12]),
    column(
      6,
      ["loans", "loan-action-card", 12, { type: "loan_calc" }],
      linksTo("loans"),
      ["loans", "loan-portfolio", 12],
      ["loans", "loan-analysis", 12],
    ),
  ],
};

const styleOf = (twelfths: number, size: DashboardSize = "large") => `col-${size[0]}-${twelfths}`;

const entryOf = ([module, componentName, twelfths, inputs = {}]: PlacedWidget): DashboardEntry => ({
  componentName,
  module,
  data: JSON.stringify(inputs),
  style: styleOf(twelfths),
  childPanel: [],
});

export const dashboardEntriesOf = (places: readonly Place[]): DashboardEntry[] =>
  places.map((place) =>
    Array.isArray(place)
      ? entryOf(place)
      : { componentName: "", module: "", data: "{}", style: styleOf(place.twelfths), childPanel: place.widgets.map(entryOf) },
  );

/** Matches the home dashboards of companies' users and the bank's staff. */
export const homesOfRoles = /^(corporateadmin|admin)?(maker|checker)$|^viewer$/;

/** Keys of titles that differ from the name of their module. */
const titles: Record<string, string> = { creditcard: "creditCard", "credit-facility": "credit-facility-management" };

/** The roles and modules that have a default dashboard. */
export const firstPages: readonly string[] = Object.keys(layouts);

/** Returns the default dashboard of a role or module, with any additional widgets below it. */
export function firstPageOf(module: string, more: readonly PlacedWidget[] = []): DashboardLayout {
  const places = (Object.hasOwn(layouts, module) && layouts[module]) || [];
  return {
    titleName: homesOfRoles.test(module) ? "dashboard" : (titles[module] ?? module),
    layout: { defaultLayout: dashboardEntriesOf([...places, ...more]) },
  };
}
