import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { MappedTarget } from "@/records/mapping-targets";
import type { UserType } from "@/records/users";

/** What a template was designed for. Its value names the segment, the role, the module or the type of user. */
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

/** A widget's place on a module's dashboard, as the dashboard designer stores it. */
export interface DashboardEntry {
  /** A container has none. */
  componentName?: string;
  /** The widget's family below "widgets/". */
  module?: string;
  /** Its inputs, as JSON text in which single quotes may stand for double ones. */
  data?: string | Record<string, unknown>;
  /** A column class: a prefix of six characters and the number of twelfths. */
  style?: string;
  /** What a container holds. */
  childPanel?: DashboardEntry[];
}

export type DashboardSize = "small" | "medium" | "large";

export interface DashboardLayout {
  layout?: Partial<Record<DashboardSize | "defaultLayout", DashboardEntry[]>>;
  name?: string | null;
  /** Keys of the module titles. */
  titleName?: string | null;
  titleCaption?: string | null;
}

/** Who has a template. */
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

/** A template that was deleted meanwhile keeps its id. */
export const nameOfTemplate = (dashboardId: string): Promise<string> =>
  fetchDashboardTemplate(dashboardId, { showMessage: false }).then(
    ({ dashboardName }) => dashboardName,
    () => dashboardId,
  );
