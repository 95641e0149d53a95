import type { ViewState } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Home, PageModel } from "@/framework/view-model/generic-view-model";
import type { DashboardLayout } from "@/records/dashboards";

type User = DashboardContext["userData"];

interface Known {
  dashboards: Record<string, DashboardLayout>;
  homes: Record<string, Home | undefined>;
}

/**
 * Returns the homes that the bank has set for the user. A dashboard that the user has composed replaces the first of them, and no other
 * page.
 */
const ownHomes = ({ dashboardResponse }: User) => dashboardResponse?.dashboardDTOs?.map((home) => home.dashboardClassValue) ?? [];

const hasWidgets = ({ layout = {} }: DashboardLayout) => Object.values(layout).some((entries) => entries.length);

/** Manages the modules' homes: a screen or a layout of widgets for each, and the state in which the user left it. */
export function createHomes(page: PageModel) {
  let layouts = new Map<string, DashboardLayout>();
  let screens = new Map<string, Home | undefined>();
  /**
   * The screen for what the user has to do first, e.g. to change an expired password. Until the page is reloaded, it's the home of every
   * module.
   */
  let duty: Home | undefined;
  /** The screen that the address has named. */
  let wantedHome: Home | undefined;
  const left = new Map<string, Map<string, ViewState>>();

  return {
    screenOf: (module: string): Home | undefined => duty ?? screens.get(module),
    hasDuty: (): boolean => !!duty,
    layoutOf: (module: string): DashboardLayout | undefined => layouts.get(module),
    /** True if a link has opened a screen in place of a module's home. A user who leaves that screen must not be led back to it. */
    isAsked: (module: string): boolean => !!wantedHome && screens.get(module) === wantedHome,

    learn({ dashboards, homes }: Known, module: string, home: Home | undefined, wanted: Home | undefined): void {
      duty = home;
      wantedHome = wanted;
      layouts = new Map(Object.entries(dashboards));
      screens = new Map(Object.entries(homes));
      if (wanted) screens.set(module, wanted);
    },
    /**
     * Reads the layout of a module's home. Returns "failed" if it can't be read, and undefined if the bank no longer knows the user. Only
     * layouts with widgets are remembered.
     */
    async readLayout(module: string, user: User): Promise<DashboardLayout | "failed" | undefined> {
      const level = (ownHomes(user)[0] === module && user.dashboardResponse?.resolutionLevel) || "MODULE";
      const answer = await page.fetchModules(level, module).catch(() => null);
      if (!answer) return "failed";
      if (!answer.dashboardDTO) return undefined;
      const { layout: designed } = answer.dashboardDTO;
      const layout = designed && hasWidgets(designed) ? designed : (await import("@/records/first-dashboards")).firstPageOf(module);
      if (hasWidgets(layout)) layouts.set(module, layout);
      return layout;
    },

    /** Returns the states of what a home shows, by place, as the user left them. */
    asLeft(module: string): Map<string, ViewState> {
      const holders = left.get(module) ?? new Map<string, ViewState>();
      left.set(module, holders);
      return holders;
    },
    beginAnew(module: string): void {
      left.delete(module);
    },
    /** Called when the user has composed a new home, which is then read again. */
    renew(user: User): void {
      for (const home of ownHomes(user)) {
        layouts.delete(home);
        left.delete(home);
      }
    },
    forget(): void {
      left.clear();
    },
  };
}
