import type { ViewState } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Home, PageModel } from "@/framework/view-model/generic-view-model";
import type { DashboardLayout } from "@/records/dashboards";

type User = DashboardContext["userData"];

interface Known {
  dashboards: Record<string, DashboardLayout>;
  homes: Record<string, Home | undefined>;
}

/** The homes that the bank has for the user. What the user has composed takes the first one's place, and no other page's. */
const ownHomes = ({ dashboardResponse }: User) => dashboardResponse?.dashboardDTOs?.map((home) => home.dashboardClassValue) ?? [];

const hasWidgets = ({ layout = {} }: DashboardLayout) => Object.values(layout).some((entries) => entries.length);

/** What each module's home is: a screen or widgets in their places, and how the user has left it. */
export function createHomes(page: PageModel) {
  let layouts = new Map<string, DashboardLayout>();
  let screens = new Map<string, Home | undefined>();
  /** What the user has to do before anything else: until the page is loaded anew it is the home of every module. */
  let duty: Home | undefined;
  /** The screen that the address has asked for. */
  let wantedHome: Home | undefined;
  const left = new Map<string, Map<string, ViewState>>();

  return {
    screenOf: (module: string): Home | undefined => duty ?? screens.get(module),
    hasDuty: (): boolean => !!duty,
    layoutOf: (module: string): DashboardLayout | undefined => layouts.get(module),
    /** Whether a link has opened a module's screen. It is no home: whoever leaves would only come back to it. */
    isAsked: (module: string): boolean => !!wantedHome && screens.get(module) === wantedHome,

    learn({ dashboards, homes }: Known, module: string, home: Home | undefined, wanted: Home | undefined): void {
      duty = home;
      wantedHome = wanted;
      layouts = new Map(Object.entries(dashboards));
      screens = new Map(Object.entries(homes));
      if (wanted) screens.set(module, wanted);
    },
    /** Nothing where the bank no longer knows the user. Only what has something to show is known from then on. */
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

    /** What a home shows, by its places, as the user has left it. */
    asLeft(module: string): Map<string, ViewState> {
      const holders = left.get(module) ?? new Map<string, ViewState>();
      left.set(module, holders);
      return holders;
    },
    beginAnew(module: string): void {
      left.delete(module);
    },
    /** The user has composed a home anew. */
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
