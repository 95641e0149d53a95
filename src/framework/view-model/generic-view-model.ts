import type { CurrentBrand } from "@/framework/brand";
import type { UserData } from "@/framework/dashboard-context";
import type { DashboardDTO } from "@/framework/elements/core/dashboard/layout";
import type { DashboardLayout } from "@/records/dashboards";
import type { UserSegment } from "@/records/users";

/** A component that is a module's home page, instead of widgets. */
export interface Home {
  name: string;
  family: string;
}

/** The data that a page has before its dashboard shows anything. */
export interface ApplicationContext {
  userData: UserData;
  currentModule: { moduleName: string; home?: Home };
  /** True if the menus, the search and the choice of language are offered. */
  menuNavigationAvailable: boolean;
  /** The bank's configuration, as returned by the server. */
  config: { timezoneOffset?: number };
  localCurrency: string;
  segment: UserSegment | "";
  /** Null if every user of the page may open its components. */
  authorizedUIComponents: string[] | null;
  /** Null if the bank doesn't return a list: then all modules are allowed. */
  authorizedModules: string[] | null;
  /** The layouts of modules that are already known. Others are loaded when the module is opened. */
  dashboards: Record<string, DashboardLayout>;
  /** The components of modules that open on a component, by module. */
  homes: Record<string, Home | undefined>;
  /** The module of the user's role. */
  role: string;
}

/** How one kind of page reaches the server and what it starts with. */
export interface PageModel {
  /** Creates the service layer with the page's own addresses. */
  init(): void;
  perform(): Promise<ApplicationContext>;
  /** Returns the brand that the bank has chosen for this user. */
  fetchCurrentBrand(): Promise<CurrentBrand>;
  fetchModules(level: string, module: string): Promise<{ dashboardDTO: DashboardDTO }>;
  /** Called when the user is at a home page. `forget` discards what the page keeps of the screens that were open before. */
  atHome?(module: string, forget: () => void): void;
}
