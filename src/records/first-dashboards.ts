/*
 * Builds ready-made dashboard layouts from compact descriptions of widgets. Small helpers turn a
 * path, a width and inputs into tuples, and the table of layouts combines these tuples, single or
 * grouped in columns, under the name of a role or module. The table is built as soon as the module
 * loads, so the helpers and shared widgets it uses must be defined above it. When a page is
 * requested, its places are looked up, extra widgets are appended, and everything is converted
 * into new entries with style classes and inputs as JSON. The shared tuples are only read, so one
 * widget can appear in several layouts.
 */
import type { DashboardEntry, DashboardLayout } from "./dashboards";

// The default dashboards of users and modules, which are shown until the bank has designed others.

/** A widget with its family, its width in twelfths and its inputs. */
export type PlacedWidget = [family: string, componentName: string, twelfths: number, inputs?: object];
/** A widget, or a column of them. */
type Place = PlacedWidget | { twelfths: number; widgets: PlacedWidget[] };

/** Places a widget by family and name, e.g. `loans/loan-listing`. It takes the full width unless a width in twelfths is given. */
const widget = (path: `${string}/${string}`, twelfths = 12, inputs?: object): PlacedWidget => {
  // The path's type guarantees a slash, so `loans/loan-listing` gives `loans` and `loan-listing`.
  // Only the first two segments are kept: anything after a second slash would be dropped silently.
  const [family = "", name = ""] = path.split("/");
  // The order must match the tuple type, because `entryOf` takes the members by position. Inputs
  // that weren't given stay undefined here and become an empty object there.
  return [family, name, twelfths, inputs];
};

/**
 * Without a type, the inputs are `{ type: undefined }`. `JSON.stringify` leaves out undefined
 * members, so the entry's data is `{}`, whereas `activity("LON")` results in `{"type":"LON"}`.
 */
const activity = (type?: string) => widget("accounts/recent-account-transactions", 12, { type });
const forex = widget("demand-deposits/dd-action-card");
/**
 * Pages of a single module pass its name, e.g. `loans`, while the home, maker and payments pages
 * pass nothing, which leaves the type out of the data.
 */
const linksTo = (type?: string) => widget("dashboard/quick-links", 12, { type });

/** Places widgets one below the other, so that widgets in different columns needn't have the same height. */
const column = (twelfths: number, ...widgets: PlacedWidget[]): Place => ({ twelfths, widgets });

/**
 * This has the full width, for use in a column or a row of its own. The viewer's page places the
 * same widget separately with 4 twelfths, to fill the row beside one with 8.
 */
const unread = widget("corporateDashboard/pending-for-action-mail-box");
const notifications = widget("corporateDashboard/notification");
/**
 * Comes last on every role's page that contains it.
 */
const reports = widget("corporateDashboard/reports");
/**
 * Only on the pages of `adminmaker` and `adminchecker`, not on those of their `corporateadmin`
 * counterparts.
 */
const configurations = widget("configurations/configurations-home");
/**
 * The width has to be spelled out here, although 12 is the default, because the inputs are the
 * third argument.
 */
const goalCategories = widget("goals/goal-category-action-card", 12, { card_text: "goal-category" });

/** The requests that await the user's approval, and those that the user has decided on. */
const approvals: Place[] = [widget("corporateDashboard/latest-pending-approvals"), widget("corporateDashboard/my-approved-list")];
/** The requests that a maker has made, with their outcome. */
const workBox = widget("corporateDashboard/work-box-maker");
const snapshot = widget("corporateDashboard/work-snapshot");
/**
 * Returns two columns of 6 twelfths, which together fill a row. Widgets passed in go below the
 * snapshot in the left column; without any, that column holds the snapshot alone. The result is a
 * list, so layouts must spread it.
 */
const outcome = (...ways: PlacedWidget[]): Place[] => [column(6, snapshot, ...ways), column(6, unread, notifications)];

/** A company's assets and liabilities. */
const accounts = widget("corporateDashboard/account-financial-summary");
/**
 * Takes half a row, so whatever follows it in a layout should take the other half. Both the
 * viewer's and the checker's pages put a column of 6 twelfths right after it. If this width
 * changes, those columns have to change too.
 */
const overview = widget("corporateDashboard/financial-overview", 6);
const currencies = widget("corporateDashboard/financial-position-currency");
/**
 * The order counts: the second and third places share a row as 6 + 6 twelfths, and the others take
 * 12 each. The viewer's page spreads this list between its own widgets.
 */
const finances: Place[] = [
  accounts,
  overview,
  column(6, currencies, widget("corporateDashboard/credit-line")),
  widget("corporateDashboard/recent-payments"),
  widget("corporateDashboard/payable-receivable-bills"),
  widget("corporateDashboard/trade-instruments"),
];

/** The default dashboards: the home of each role, and the start page of each module. */
const layouts: Record<string, Place[]> = {
  home: [
    column(6, widget("accounts/financial-summary"), widget("bill-payments/my-bills")),
    column(6, activity(), linksTo(), widget("calculators/tools")),
    widget("payments/scheduled-payments-widget"),
    widget("dashboard/offers"),
    widget("dashboard/bank-promotional-offers"),
  ],
  maker: [
    workBox,
    accounts,
    widget("corporateDashboard/recent-payments"),
    column(6, linksTo(), widget("corporateDashboard/trade-finance-links"), widget("corporateDashboard/bulk-file-upload"), unread),
    column(6, widget("corporateDashboard/limits-widget", 12, { type: "USER" }), snapshot, notifications),
  ],
  checker: [...approvals, accounts, overview, column(6, currencies, unread, notifications), reports],
  viewer: [
    widget("corporateDashboard/pending-for-action-viewer", 8),
    widget("corporateDashboard/pending-for-action-mail-box", 4),
    ...finances,
    widget("corporateDashboard/trade-finance-links"),
    notifications,
    reports,
  ],
  corporateadminmaker: [workBox, ...outcome(), reports],
  corporateadminchecker: [...approvals, unread, notifications, reports],
  adminmaker: [workBox, ...outcome(goalCategories), configurations, reports],
  adminchecker: [...approvals, unread, notifications, configurations, reports],
  creditcard: [
    widget("creditcard/summary"),
    widget("accounts/consolidated-accounts-list"),
    widget("creditcard/service-request", 6),
    widget("creditcard/inactive-cc-list", 6),
  ],
  "demand-deposits": [
    widget("demand-deposits/demand-deposit-list", 8),
    widget("demand-deposits/accounts-overview", 4),
    linksTo("demand-deposits"),
    column(
      6,
      widget("demand-deposits/demand-deposit-analysis"),
      widget("demand-deposits/inactive-accounts-card"),
      widget("accounts/statement-card"),
    ),
    column(6, widget("demand-deposits/demand-deposit-service-request"), forex),
    widget("accounts/consolidated-listing"),
  ],
  payments: [
    widget("payments/scheduled-payments-widget"),
    widget("payments/fund-transfer-history-widget"),
    widget("calculators/forex-calculator", 6),
    column(6, linksTo(), widget("calculators/tools")),
  ],
  trends: [
    widget("personal-finance-management/spend-summary", 12, { type: "graph" }),
    widget("personal-finance-management/goals-dashboard-card", 6),
    widget("personal-finance-management/budgets-dashboard-card", 6),
  ],
  wallet: [
    widget("wallets/wallet-info-panel"),
    widget("wallets/wallet-alert"),
    widget("wallets/wallet-dashboard-activity", 8),
    widget("wallets/wallet-activity-card", 4),
  ],
  "term-deposits": [
    widget("term-deposits/td-list"),
    widget("term-deposits/td-summary"),
    column(6, widget("term-deposits/td-analysis"), widget("term-deposits/td-accounts-overview"), activity("TRD")),
    column(
      6,
      linksTo("term-deposits"),
      widget("term-deposits/td-action-card"),
      widget("term-deposits/td-closed"),
      widget("term-deposits/term-deposits-overview"),
    ),
  ],
  "supply-chain-finance": [
    column(6, widget("supply-chain-finance/invoices-timeline-widget"), widget("supply-chain-finance/top-programs-widget")),
    column(6, widget("supply-chain-finance/overdue-invoices-widget"), widget("supply-chain-finance/finance-maturing-widget")),
  ],
  "liquidity-management": [
    column(
      6,
      widget("liquidity-management/assets-and-liabilities"),
      widget("liquidity-management/position-by-currency"),
      widget("liquidity-management/notification-details"),
    ),
    column(6, widget("liquidity-management/position-by-region"), widget("liquidity-management/top-five-sweeps")),
    widget("liquidity-management/sweep-log"),
    widget("liquidity-management/cross-border-sweeps"),
  ],
  "mutual-funds": [
    column(
      6,
      widget("mutual-funds/portfolio-summary-widget"),
      widget("mutual-funds/investment-details-widget"),
      widget("mutual-funds/fund-reports-widget"),
    ),
    column(6, widget("mutual-funds/investment-allocation-widget"), widget("mutual-funds/top-bottom-funds-widget")),
    column(6, widget("mutual-funds/performance-analysis-widget")),
    column(6, widget("mutual-funds/mutual-funds-news"), widget("dashboard/service-advisors")),
  ],
  "credit-facility": [
    column(6, widget("credit-facility/facility-synopsis")),
    column(6, widget("credit-facility/collateral-synopsis")),
    widget("credit-facility/facility-allocation"),
  ],
  "virtual-account-management": [
    widget("virtual-account-management/virtual-account-balance"),
    column(
      6,
      widget("virtual-account-management/virtual-entity-summary"),
      widget("virtual-account-management/virtual-account-move-money"),
      widget("virtual-account-management/virtual-account-cash-position"),
    ),
    column(
      6,
      widget("virtual-account-management/virtual-account-position-by-currency"),
      widget("virtual-account-management/remittance-identifier-information"),
      widget("virtual-account-management/virtual-account-balances-top-four"),
    ),
    widget("virtual-account-management/virtual-account-balance-trends"),
    widget("virtual-account-management/virtual-account-structure"),
  ],
  "link-account-dashboard": [
    column(6, widget("link-account-dashboard/external-accounts-net-worth-graph"), widget("link-account-dashboard/recent-account-activity")),
    column(
      6,
      widget("link-account-dashboard/external-financial-summary"),
      widget("link-account-dashboard/link-account-payment"),
      widget("link-account-dashboard/link-customer-account"),
    ),
  ],
  loans: [
    widget("loans/loan-listing"),
    column(6, widget("loans/loan-accounts-overview"), activity("LON"), widget("loans/loan-closed")),
    column(
      6,
      widget("loans/loan-action-card", 12, { type: "loan_calc" }),
      linksTo("loans"),
      widget("loans/loan-portfolio"),
      widget("loans/loan-analysis"),
    ),
  ],
};

/**
 * Turns a width into the class name that the layout uses, e.g. 6 into `col-l-6`. The number isn't
 * checked, so callers must pass a whole number from 1 to 12.
 */
const styleOf = (twelfths: number) => `col-l-${twelfths}`;

/**
 * Converts one tuple into an entry without children. The family becomes the entry's module, and
 * the inputs become a string, so they may only contain what JSON can represent. The default for
 * missing inputs matters: `JSON.stringify(undefined)` would return undefined instead of the string
 * `{}`.
 */
const entryOf = ([module, componentName, twelfths, inputs = {}]: PlacedWidget): DashboardEntry => ({
  componentName,
  module,
  data: JSON.stringify(inputs),
  style: styleOf(twelfths),
  childPanel: [],
});

/**
 * A single widget is a tuple and a column is an object, so `Array.isArray` tells them apart. A
 * column becomes an entry without a name whose widgets are its child panels, e.g. `column(6, a,
 * b)` gives one entry with `col-l-6` and two children with their own widths, usually `col-l-12`.
 * Columns can't contain other columns.
 */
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
  // `Object.hasOwn` keeps inherited members out: for `toString`, a plain lookup would find a
  // function, and spreading that below would throw. A name without a default layout gives an empty
  // list, so the page then consists of the additional widgets only.
  const places = (Object.hasOwn(layouts, module) && layouts[module]) || [];
  return {
    titleName: homesOfRoles.test(module) ? "dashboard" : (titles[module] ?? module),
    layout: { defaultLayout: dashboardEntriesOf([...places, ...more]) },
  };
}
