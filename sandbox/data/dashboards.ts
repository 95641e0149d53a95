import { families, widgets } from "./components";

/** A widget with its family, its width in twelfths and its inputs. */
export type Widget = [family: string, componentName: string, twelfths: number, inputs?: object];
/** A widget, or a column of them. */
export type Place = Widget | { twelfths: number; widgets: Widget[] };

const accounts: Place[] = [
  ["demand-deposits", "demand-deposit-list", 8],
  ["demand-deposits", "accounts-overview", 4],
];
const activity = (type?: string): Widget => ["accounts", "recent-account-transactions", 8, { type }];
const forex: Widget = ["demand-deposits", "dd-action-card", 12];
const bills: Widget = ["bill-payments", "my-bills", 8];
const home: Place[] = [...accounts, activity(), { twelfths: 4, widgets: [["dashboard", "quick-links", 12], forex] }, bills];
const linksTo = (type: string, twelfths = 12): Widget => ["dashboard", "quick-links", twelfths, { type }];

const company = (componentName: string, twelfths: number): Widget => ["corporateDashboard", componentName, twelfths];
/** What a maker asked for, and what waits for an approver. Their other widgets stand below. */
const asked: Place[] = [company("work-box-maker", 12)];
const toDecide: Place[] = [company("latest-pending-approvals", 12)];
const decided: Place[] = [company("my-approved-list", 12), company("pending-for-action", 4)];

/** Limits, messages and reports of company users. */
const everyday: Place[] = [
  ["corporateDashboard", "limits-widget", 6, { type: "USER" }],
  company("notification", 6),
  company("reports", 8),
  company("pending-for-action-mail-box", 4),
];

/** The homes of all roles and the modules' own pages, as the bank begins with them. What staff design stands in `templates.ts`. */
const layouts: Record<string, Place[]> = {
  creditcard: [
    ["creditcard", "summary", 12],
    ["creditcard", "service-request", 6],
    ["creditcard", "inactive-cc-list", 6],
  ],
  home,
  maker: [
    ...asked,
    ...accounts,
    company("work-snapshot", 4),
    ["dashboard", "quick-links", 8],
    company("recent-payments", 12),
    company("bulk-file-upload", 12),
    ...everyday,
  ],
  checker: [
    ...toDecide,
    ...decided,
    ["dashboard", "quick-links", 8],
    ...accounts,
    company("payable-receivable-bills", 12),
    company("recent-payments", 12),
    ...everyday,
  ],
  viewer: [company("pending-for-action-viewer", 12), ...asked, ...accounts, activity()],
  adminmaker: [...asked, company("work-snapshot", 4), ["configurations", "configurations-home", 8]],
  adminchecker: [...toDecide, ...decided, ["configurations", "configurations-home", 8]],
  corporateadminmaker: [...asked, company("work-snapshot", 4)],
  corporateadminchecker: [...toDecide, ...decided],
  "demand-deposits": [
    ...accounts,
    linksTo("demand-deposits"),
    ["demand-deposits", "demand-deposit-analysis", 8],
    { twelfths: 4, widgets: [["demand-deposits", "inactive-accounts-card", 12], forex] },
  ],
  payments: [["payments", "scheduled-payments-widget", 12], ["payments", "fund-transfer-history-widget", 12], linksTo("payments")],
  "term-deposits": [
    ["term-deposits", "td-list", 12],
    ["term-deposits", "td-analysis", 8],
    { twelfths: 4, widgets: [["term-deposits", "td-action-card", 12], ["term-deposits", "td-closed", 12], linksTo("term-deposits")] },
    ["term-deposits", "td-summary", 12],
    activity("TRD"),
  ],
  loans: [
    ["loans", "loan-listing", 12],
    {
      twelfths: 8,
      widgets: [
        ["loans", "loan-accounts-overview", 12],
        ["loans", "loan-analysis", 12],
      ],
    },
    { twelfths: 4, widgets: [["loans", "loan-action-card", 12, { type: "loan_calc" }], ["loans", "loan-closed", 12], linksTo("loans")] },
    activity("LON"),
  ],
};

const widgetsOf = (place: Place) => (Array.isArray(place) ? [place] : place.widgets);

/** A module's layout, and below it whatever else its family has. */
export function placesOf(module: string): Place[] {
  const designed = layouts[module] ?? [];
  const others = widgets(module).filter(
    (name) => !designed.flatMap(widgetsOf).some(([family, widget]) => family === module && widget === name),
  );
  return [...designed, ...others.map((name): Place => [module, name, 6])];
}

/** The modules that have widgets to show. */
export const modules = (): string[] => [...new Set([...Object.keys(layouts), ...families()])];
