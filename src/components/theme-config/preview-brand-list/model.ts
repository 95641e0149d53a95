/*
 * Reads the brands offered to a user and stores or removes the user's choice. The list comes
 * first, then one batch fetches the styles of each brand in it.
 */
import type { Answer } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import { type CurrentBrand, stylesOf } from "@/framework/brand";
import type { Brand, BrandStyles } from "@/records/brands";

interface OfferedBrand extends Brand {
  styleAsset: BrandStyles;
}

/** Reads the brands that the user can choose, with their style values. Brands whose values can't be read are omitted. */
export async function fetchBrands(): Promise<OfferedBrand[]> {
  const brandDTOs: Brand[] = await fetchList("brandDTOs", { url: "brands/user" });
  if (!brandDTOs.length) return [];
  const { parts } = await batchCalls(() =>
    brandDTOs.map(
      ({ brandId }): Promise<CurrentBrand> =>
        baseService.fetch({ url: "brands/user/{brandId}", headers: { "Content-Id": brandId } }, { brandId }),
    ),
  );
  return brandDTOs.flatMap((brand, at) => {
    // Answers are matched by position: parts[0] belongs to brandDTOs[0]. A part without an answer
    // yields no assetDTO, and the empty array drops that brand.
    const { assetDTO } = parts[at]!.answer ?? {};
    try {
      return assetDTO ? [{ ...brand, styleAsset: stylesOf(assetDTO) }] : [];
    } catch {
      // Without this, one brand with unusable styles would make the whole list fail.
      return [];
    }
  });
}

export const createMapping = (brandId: string): Promise<Answer> => baseService.add({ url: "brands/user/mapping", body: { brandId } });

export const deleteMapping = (): Promise<Answer> => baseService.remove({ url: "brands/user/mapping" });
