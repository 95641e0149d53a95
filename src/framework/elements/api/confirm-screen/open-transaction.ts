/*
 * Leads from the confirm screen to another component, either as a tab of the accounts area or on
 * its own, depending on the user's segment and the component.
 */
import { configuration } from "@/base-models/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";

/** Opens another component from the confirm screen. */
export type OpenTransaction = (
  dashboard: DashboardContext,
  component: string,
  family: string,
  moduleURL?: string,
  accountsArea?: boolean,
  data?: object,
) => void;

const corporateAccounts = ["demand-deposit-details", "rd-details", "td-corporate-details"];

/** Opens accounts in the accounts area, where customers also find their others. */
export const openTransaction: OpenTransaction = (dashboard, component, family, moduleURL) => {
  dashboard.isConfirmScreenVisited = false;
  const place = { defaultTab: component, applicationType: family, moduleURL };
  const { userSegment } = configuration;
  // For a retail customer, "rd-details" opens as a tab in the accounts area, while "create-rd" is
  // loaded by its family and name. Corporate users get the tab just for the components listed
  // above.
  if (userSegment === "RETAIL" && component !== "create-rd") dashboard.loadComponent("manage-accounts", { ...place, isSuccess: true });
  else if (userSegment === "CORP" && corporateAccounts.includes(component)) dashboard.loadComponent("manage-accounts", place);
  else dashboard.loadNamed(`${family}/${component}`);
};
