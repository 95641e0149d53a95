import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, skipReadCache } from "@/base-models/service-base";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import type { DashboardTemplate, OwnDashboard } from "@/records/dashboards";
import type { MappedTarget } from "@/records/mapping-targets";
import { nls } from "./dashboard-types.texts";

/** A dashboard. While it hasn't been saved, it has no ID. */
export type Draft<Kept extends OwnDashboard = OwnDashboard> = Omit<Kept, "dashboardId" | "creationDate"> & { dashboardId?: string };

/** Reads the templates that staff have designed for a type of user: all of them, or those for modules. */
export const fetchTemplates = (enterpriseRole: string, dashboardClass?: "MODULE"): Promise<DashboardTemplate[]> =>
  fetchOnlyList({
    url: "dashboards",
    query: { enterpriseRole, authorType: "administrator", class: dashboardClass },
  });

/** Reads the templates of one class that can be mapped to a type of user. */
export const fetchMappable = (dashboardClass: string, enterpriseRole: string): Promise<DashboardTemplate[]> =>
  fetchOnlyList({ url: "dashboards", query: { class: dashboardClass, enterpriseRole } });

const bodyOf = <Kept extends OwnDashboard>({ dashboardId, ...dashboard }: Draft<Kept>) => dashboard;

export const oneTemplate = { url: "dashboards/{dashboardId}" } as const;

export const saveTemplate = (template: Draft<DashboardTemplate>): Promise<Answer> =>
  template.dashboardId
    ? baseService.update({ ...oneTemplate, body: bodyOf(template) }, { dashboardId: template.dashboardId })
    : baseService.add({ url: "dashboards/", body: bodyOf(template) });

export const deleteTemplate = (dashboardId: string): Promise<Answer> => baseService.remove(oneTemplate, { dashboardId });

/**
 * Applies a template to everybody for whom it was designed. Although this is a GET request, it changes data, so it must always reach the
 * bank.
 */
export async function applyTemplate(dashboardId: string): Promise<Answer> {
  const answer: Answer = await baseService.fetch(
    { url: "dashboards/apply/{dashboardId}", throttle: false, readOnly: false },
    { dashboardId },
  );
  skipReadCache();
  return answer;
}

/** Returns a text for what a template was designed for. */
export const purposeOf = async ({
  dashboardClass,
  dashboardClassValue: value,
}: Pick<DashboardTemplate, "dashboardClass" | "dashboardClassValue">) => {
  const modules: Record<string, string> = nls.modules;
  if (dashboardClass === "MODULE") return modules[value] ?? value;
  if (dashboardClass === "APPLICATION_ROLE") return value;
  return nameOfTarget({ mappedType: dashboardClass === "SEGMENT" ? "SEGMENT" : "ROLE", mappedValue: value } satisfies MappedTarget);
};
