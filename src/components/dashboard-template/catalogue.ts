import { isAuthorised } from "@/framework/component";
import { allComponents } from "@/framework/registry";
import type { DashboardSize } from "@/records/dashboards";
import type { UserSegment, UserType } from "@/records/users";
import { nls as inputs } from "./design-dashboard-component-input.texts";
import { nls as widgets } from "./design-dashboard-component-name.texts";

export const userTypeOf: Record<UserSegment, UserType> = {
  RETAIL: "retailuser",
  CORP: "corporateuser",
  CORPADMIN: "corporateuser",
  ADMIN: "administrator",
};

/** The name of a widget and its family, as written in a layout. */
export interface WidgetKey {
  module: string;
  componentName: string;
}

/** A widget that can be put on a dashboard. */
export interface Offered extends WidgetKey {
  label: string;
}

/** A setting of a widget, with its possible values. */
interface Input {
  name: string;
  values: Record<string, string>;
}

/** Returns the value of a setting that hasn't been changed. */
export const usualOf = ({ values }: Input): string => ("default" in values ? "default" : Object.keys(values)[0]!);

type Named<T> = Record<string, Record<string, T> | undefined>;

const nameOf = ({ module, componentName }: WidgetKey): string | undefined => (widgets.names as Named<string>)[module]?.[componentName];

/** Returns the label of a widget. One without a label wasn't added by the designer, and is shown by the name of its component. */
export const widgetLabel = (widget: WidgetKey): string => nameOf(widget) ?? widget.componentName;

export const inputOf = ({ module, componentName }: WidgetKey): Input | undefined => (inputs as Named<Input>)[module]?.[componentName];

const list = (names: string) => new Set(names.split(/\s+/));

const ofCompanies = list("corporateDashboard supply-chain-finance liquidity-management virtual-account-management credit-facility");
const ofPersons = list(`creditcard bill-payments personal-finance-management mutual-funds link-account-dashboard recurring-deposit
  wallets`);
const ofCompaniesAlone = list("supply-chain-finance-banner");

const forStaff = list(`work-box-maker work-snapshot latest-pending-approvals my-approved-list pending-for-action reports configurations-home
  system-admin dashboard-admin-action-card admin-activities approved-activity-log goal-category-action-card`);
const forStaffAlone = list(`configurations-home system-admin dashboard-admin-action-card admin-activities approved-activity-log
  goal-category-action-card`);

/** Widgets that are only part of another one, which opens them. */
const parts = list("work-box-corporate");

function isFor(userType: UserType, { module, componentName }: WidgetKey): boolean {
  if (userType === "administrator") return forStaff.has(componentName);
  if (userType === "retailuser" && ofCompaniesAlone.has(componentName)) return false;
  return !forStaffAlone.has(componentName) && !(userType === "retailuser" ? ofCompanies : ofPersons).has(module);
}

/** Returns the widgets for a type of user, sorted by label. Those that the present user may not see are left out. */
export const offeredTo = (userType: UserType): Offered[] =>
  allComponents()
    .filter(({ family }) => family.startsWith("widgets/"))
    .map(({ name, family }) => ({ componentName: name, module: family.slice("widgets/".length) }))
    .flatMap((key) => {
      const label = nameOf(key);
      return label && !parts.has(key.componentName) && isFor(userType, key) && isAuthorised(key.componentName) ? { ...key, label } : [];
    })
    .toSorted((a, b) => a.label.localeCompare(b.label));

const wholeRows =
  list(`consolidated-listing account-financial-summary bulk-file-upload financial-position latest-pending-approvals my-approved-list
  payable-receivable-bills pending-for-action-viewer recent-payments work-box-maker summary advertisements bank-promotional-offers
  loan-listing fund-transfer-history-widget scheduled-payments-widget td-list td-summary recent-account-transactions configurations-home reports
  demand-deposit-list`);

const low = list(`statement-card pending-for-action pending-for-action-mail-box work-snapshot accounts-overview dd-action-card
  inactive-accounts-card loan-action-card loan-closed td-action-card td-closed service-request inactive-cc-list goal-category-action-card`);

/** True if a widget has only a line or two. Next to a form or a list, its card would be almost empty. */
export const isLow = ({ componentName }: WidgetKey): boolean => low.has(componentName);

/**
 * Returns the initial width of a widget, in twelfths of the page. Widgets take a whole row or half of one, so that they fit together in any
 * order.
 */
export const widthOf = ({ componentName }: WidgetKey, size: DashboardSize): number =>
  size === "small" || wholeRows.has(componentName) ? 12 : 6;
