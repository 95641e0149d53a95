import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import { nameOfBrand } from "@/records/brands";
import type { MappedTarget, MappingType } from "@/records/mapping-targets";
import { waitsFor } from "./model";
import { nls } from "./theme-list/texts";

/** A brand that is assigned to a user or a group of users. */
export interface BrandMapping extends MappedTarget {
  brandId: string;
}

export const fetchBrandMappings = (mappingType: MappingType): Promise<BrandMapping[]> =>
  fetchOnlyList({ url: "brands/mapping", query: { mappingType } });

/**
 * Reads the mapping of a user or group. A request to delete a mapping doesn't contain its brand. If there is no such mapping any more, the
 * brand's ID is empty.
 */
export async function fetchMapping({ mappingType, mappingValue }: { mappingType: MappingType; mappingValue: string }) {
  const mapping = (await fetchBrandMappings(mappingType)).find(({ mappedValue }) => mappedValue === mappingValue);
  return mapping ?? { mappedType: mappingType, mappedValue: mappingValue, brandId: "" };
}

/** A mapping with the names of its brand, and of the user or group. */
export interface NamedMapping extends BrandMapping {
  brand: string;
  target: string;
}

export const named = (mappings: BrandMapping[]): Promise<NamedMapping[]> =>
  Promise.all(
    mappings.map(async (mapping) => ({
      ...mapping,
      brand: await nameOfBrand(mapping.brandId),
      target: await nameOfTarget(mapping),
    })),
  );

export const saveMapping = ({ brandId, mappedType, mappedValue }: BrandMapping): Promise<Answer> =>
  baseService.add({ url: "brands/mapping", body: { brandId, mappedType, mappedValue } });

export async function deleteMapping({ mappedType, mappedValue }: BrandMapping): Promise<void> {
  const answer: Answer = await baseService.remove({ url: "brands/mapping", query: { mappingType: mappedType, mappingValue: mappedValue } });
  showMessages(null, [waitsFor(answer) ?? nls.deleteSuccess], "SUCCESS");
}
