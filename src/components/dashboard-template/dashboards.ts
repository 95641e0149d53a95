import type { LayoutRecord } from "@/framework/elements/core/dashboard/layout";

/** What a template was designed for. Its value names the segment, the role, the module or the type of user. */
export type DashboardClass = "SEGMENT" | "APPLICATION_ROLE" | "MODULE" | "USER_TYPE";

/** A user's own dashboard. */
export interface OwnDashboard {
  dashboardId: string;
  dashboardName: string;
  dashboardDescription?: string;
  layout: LayoutRecord;
}

/** A dashboard that the bank has designed for some of its users. */
export interface Template extends OwnDashboard {
  dashboardClass: DashboardClass;
  dashboardClassValue: string;
  /** The type of user that it is for. */
  enterpriseRole: string;
  creationDate: string;
}
