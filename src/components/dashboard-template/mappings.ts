import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import type { DashboardClass } from "@/records/dashboards";
import type { MappedTarget, MappingType } from "@/records/mapping-targets";

/** Who has a template. */
export interface TemplateMapping extends MappedTarget {
  dashboardId: string;
}

interface KeptMapping extends TemplateMapping {
  mappingId: string;
  creationDate: string;
  dashboardDetails: { dashboardName: string; dashboardClass: DashboardClass };
}

/** The mappings of one type, each with its template's name and whom it is for in words. */
export async function getMappings(mappingType: MappingType) {
  const { dashboardDTOs }: { dashboardDTOs: KeptMapping[] } = await baseService.fetch({
    url: "dashboards/mappings",
    query: { mappingType },
  });
  return Promise.all(
    dashboardDTOs.map(async ({ dashboardDetails, ...mapping }) => ({
      ...mapping,
      ...dashboardDetails,
      target: await nameOfTarget(mapping),
    })),
  );
}

export const createMapping = (mapping: TemplateMapping): Promise<Answer> =>
  baseService.add({ url: "dashboards/mappings", data: JSON.stringify(mapping) });

export const deleteMapping = (mappingId: string): Promise<Answer> =>
  baseService.remove({ url: "dashboards/mappings/{mappingId}" }, { mappingId });
