import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import type { KeptMapping, TemplateMapping } from "@/records/dashboards";
import type { MappingType } from "@/records/mapping-targets";
import { nls as targets } from "@/resources/nls/mapping-target";

const fetchMappings = (mappingType: MappingType): Promise<KeptMapping[]> =>
  fetchList("dashboardDTOs", { url: "dashboards/mappings", query: { mappingType } });

/** Finds a mapping by its ID, as a request to delete it contains nothing else. */
export async function findMapping(mappingId: string): Promise<TemplateMapping | undefined> {
  const lists = await Promise.all((Object.keys(targets.types) as MappingType[]).map(fetchMappings));
  return lists.flat().find((mapping) => mapping.mappingId === mappingId);
}

/** Reads the mappings for one type of target, with the names of their templates and targets. */
export async function fetchNamedMappings(mappingType: MappingType) {
  return Promise.all(
    (await fetchMappings(mappingType)).map(async ({ dashboardDetails, ...mapping }) => ({
      ...mapping,
      ...dashboardDetails,
      target: await nameOfTarget(mapping),
    })),
  );
}

export const createMapping = (mapping: TemplateMapping): Promise<Answer> => baseService.add({ url: "dashboards/mappings", body: mapping });

export const deleteMapping = (mappingId: string): Promise<Answer> =>
  baseService.remove({ url: "dashboards/mappings/{mappingId}" }, { mappingId });
