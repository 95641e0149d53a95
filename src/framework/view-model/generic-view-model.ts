import type { CurrentBrand } from "@/framework/brand";
import type { UserData } from "@/framework/dashboard-context";
import type { DashboardDTO } from "@/framework/elements/core/dashboard/layout";
import type { DashboardLayout } from "@/records/dashboards";
import type { UserSegment } from "@/records/users";

/** A component that stands for a module's home in place of widgets. */
export interface Home {
  name: string;
  family: string;
}

/** What a page knows before its dashboard shows anything. */
export interface ApplicationContext {
  userData: UserData;
  currentModule: { moduleName: string; home?: Home };
  /** The menus, the search and the choice of language are offered. */
  menuNavigationAvailable: boolean;
  /** The bank's configuration, as the server has it. */
  config: { timezoneOffset?: number };
  localCurrency: string;
  segment: UserSegment | "";
  /** Null where the page lets everybody open its components. */
  authorizedUIComponents: string[] | null;
  /** Null where the bank doesn't say which: then all. */
  authorizedModules: string[] | null;
  /** The modules' layouts that came along; others are read when they are opened. */
  dashboards: Record<string, DashboardLayout>;
  /** The modules that open on a component. */
  homes: Record<string, Home | undefined>;
  /** The module of the user's role. */
  role: string;
}

/** How one kind of page reaches the server and what it starts with. */
export interface PageModel {
  /** Makes the service layer with the page's own addresses. */
  init(): void;
  perform(): Promise<ApplicationContext>;
  /** The look that the bank has for this user. */
  fetchCurrentBrand(): Promise<CurrentBrand>;
  fetchModules(level: string, module: string): Promise<{ dashboardDTO: DashboardDTO }>;
  /** The user is back at a home. `forget` drops what the page keeps of the screens that he was at before. */
  atHome?(module: string, forget: () => void): void;
}
