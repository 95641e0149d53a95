import type { Answer } from "@/framework/base-models/request";
import { baseService, readAgain } from "@/framework/base-models/service-base";
import { nameOfTarget, type Target } from "@/framework/elements/api/people/mapping-targets";
import type { LayoutRecord } from "@/framework/elements/core/dashboard/layout";
import { nls } from "./dashboard-types.texts";

/** What a template was designed for. Its value names the segment, the role, the module or the type of user. */
export type DashboardClass = keyof typeof nls.classes;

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

/** One that isn't kept yet has no id. */
export type Draft<Kept extends OwnDashboard = OwnDashboard> = Omit<Kept, "dashboardId" | "creationDate"> & { dashboardId?: string };

export async function fetchTemplates(enterpriseRole: string, dashboardClass = ""): Promise<Template[]> {
  const { dashboardDTOs }: { dashboardDTOs: Template[] } = await baseService.fetch({
    url: "dashboards",
    query: { enterpriseRole, authorType: "administrator", class: dashboardClass },
  });
  return dashboardDTOs;
}

export async function fetchTemplate(dashboardId: string, showMessage = true): Promise<Template> {
  const { dashboardDTO }: { dashboardDTO: Template } = await baseService.fetch(
    { url: "dashboards/{dashboardId}", showMessage },
    { dashboardId },
  );
  return dashboardDTO;
}

/** One that was deleted meanwhile keeps its id. */
export const nameOfTemplate = (dashboardId: string): Promise<string> =>
  fetchTemplate(dashboardId, false).then(
    ({ dashboardName }) => dashboardName,
    () => dashboardId,
  );

const bodyOf = <Kept extends OwnDashboard>({ dashboardId, ...dashboard }: Draft<Kept>) => JSON.stringify(dashboard);

export const saveTemplate = (template: Draft<Template>): Promise<Answer> =>
  template.dashboardId
    ? baseService.update({ url: "dashboards/{dashboardId}", data: bodyOf(template) }, { dashboardId: template.dashboardId })
    : baseService.add({ url: "dashboards/", data: bodyOf(template) });

export const deleteTemplate = (dashboardId: string): Promise<Answer> =>
  baseService.remove({ url: "dashboards/{dashboardId}" }, { dashboardId });

/** Gives a template to everybody whom it was designed for. The bank takes this as a read, which must not be answered by an earlier one. */
export async function applyTemplate(dashboardId: string): Promise<Answer> {
  const answer: Answer = await baseService.fetch({ url: "dashboards/apply/{dashboardId}", throttle: false }, { dashboardId });
  readAgain();
  return answer;
}

/** What a template was designed for, in words. */
export const purposeOf = async ({
  dashboardClass,
  dashboardClassValue: value,
}: Pick<Template, "dashboardClass" | "dashboardClassValue">) => {
  const modules: Record<string, string> = nls.modules;
  if (dashboardClass === "MODULE") return modules[value] ?? value;
  if (dashboardClass === "APPLICATION_ROLE") return value;
  return nameOfTarget({ mappedType: dashboardClass === "SEGMENT" ? "SEGMENT" : "ROLE", mappedValue: value } satisfies Target);
};
