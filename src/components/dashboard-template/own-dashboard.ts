import { forConfirmation } from "@/base-models/calls/unless-late";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { DashboardContext, UserData } from "@/framework/dashboard-context";
import type { OwnDashboard } from "@/records/dashboards";
import { firstPageOf } from "@/records/first-dashboards";
import type { Draft } from "./dashboards";

/** Reads a page that the bank has designed. It's empty if there is none. */
export async function fetchModulePage(
  query: { class: string; value: string } | { module: string; segment: string },
): Promise<OwnDashboard> {
  const page: Partial<OwnDashboard> = await fetchRecord("dashboardDTO", {
    url: "dashboards/modules",
    query,
    optional: 404,
  });
  return { dashboardId: "", dashboardName: "", layout: {}, ...page }; // the bank may have placed nothing on the page
}

/** Reads the user's current home page. If the user hasn't designed it, it has no ID, and the first change saves it as the user's own. */
export async function readHome({ currentRole }: DashboardContext): Promise<Draft> {
  const inForce: UserData["dashboardResponse"] = await fetchRecord("dashboardResponse", { url: "me" });
  const [home = { dashboardId: "", dashboardClass: "MODULE", dashboardClassValue: currentRole }] = inForce?.dashboardDTOs ?? [];
  if (inForce?.resolutionLevel === "CUSTOM")
    return fetchRecord("dashboardDTO", { url: "dashboards/user/{dashboardId}" }, { dashboardId: home.dashboardId });
  const { layout } = await fetchModulePage({ class: home.dashboardClass, value: home.dashboardClassValue });
  const isDesigned = Object.values(layout.layout ?? {}).some((entries) => entries.length);
  return { dashboardName: "", layout: isDesigned ? layout : firstPageOf(home.dashboardClassValue) };
}

/** Waits for a change to the home page, and updates the page in the app. */
const renewed = async (dashboard: DashboardContext, answer: Promise<Answer>): Promise<Answer> => {
  const done = await answer;
  await forConfirmation(() => dashboard.renewHome());
  return done;
};

let count = 0;

/** Saves the user's own home page. Its name isn't shown anywhere, so a new one gets a number instead. */
export function saveHome(dashboard: DashboardContext, { dashboardId, layout, ...named }: Draft): Promise<Answer> {
  if (dashboardId) {
    const body = { ...named, layout };
    return renewed(dashboard, baseService.update({ url: "dashboards/user/{dashboardId}", body }, { dashboardId }));
  }
  const body = { dashboardName: `${++count}`, dashboardDescription: `${++count}`, layout };
  return renewed(dashboard, baseService.add({ url: "dashboards/user", body }));
}

export const deleteHome = (dashboard: DashboardContext, dashboardId: string): Promise<Answer> =>
  renewed(dashboard, baseService.remove({ url: "dashboards/user/{dashboardId}" }, { dashboardId }));
