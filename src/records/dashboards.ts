import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { MappedTarget } from "@/records/mapping-targets";
import type { UserType } from "@/records/users";

/** The target of a dashboard template: a segment, a role, a module or a type of user. `dashboardClassValue` names it. */
export type DashboardClass = "SEGMENT" | "APPLICATION_ROLE" | "MODULE" | "USER_TYPE";

/** A user's own dashboard. */
export interface OwnDashboard {
  dashboardId: string;
  dashboardName: string;
  dashboardDescription?: string;
  layout: DashboardLayout;
}

/** A dashboard that the bank has designed for some of its users. */
export interface DashboardTemplate extends OwnDashboard {
  dashboardClass: DashboardClass;
  dashboardClassValue: string;
  /** The type of user that it is for. */
  enterpriseRole: UserType | (string & {});
  creationDate: string;
}

/** A widget on a dashboard, or a container of widgets, as the dashboard designer stores it. */
export interface DashboardEntry {
  /** Empty or missing for a container. */
  componentName?: string;
  /** The widget's family below "widgets/". */
  module?: string;
  /** The widget's inputs as JSON text, in which single quotes may replace double quotes. */
  data?: string | Record<string, unknown>;
  /** The width as a class name: six characters, followed by the number of twelfths, e.g. `col-l-6`. */
  style?: string;
  /** The widgets in a container. */
  childPanel?: DashboardEntry[];
}

export type DashboardSize = "small" | "medium" | "large";

export interface DashboardLayout {
  layout?: Partial<Record<DashboardSize | "defaultLayout", DashboardEntry[]>>;
  name?: string | null;
  /** The key of the dashboard's title in the app's texts. */
  titleName?: string | null;
  titleCaption?: string | null;
}

/** The assignment of a dashboard template to users, e.g. to those of a segment. */
export interface TemplateMapping extends MappedTarget {
  dashboardId: string;
}

export interface KeptMapping extends TemplateMapping {
  mappingId: string;
  creationDate: string;
  dashboardDetails: { dashboardName: string; dashboardClass: DashboardClass };
}

export const fetchDashboardTemplate = (dashboardId: string, how?: CallOptions): Promise<DashboardTemplate> =>
  fetchRecord("dashboardDTO", { url: "dashboards/{dashboardId}", ...how }, { dashboardId });

/** Returns the name of a template, or its ID if the template was deleted or can't be read. */
export const nameOfTemplate = (dashboardId: string): Promise<string> =>
  fetchDashboardTemplate(dashboardId, { showMessage: false }).then(
    ({ dashboardName }) => dashboardName,
    () => dashboardId,
  );
