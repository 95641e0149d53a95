import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { type CurrentBrand, stylesOf } from "@/framework/brand";
import type { Brand, BrandStyles } from "@/records/brands";

interface OfferedBrand extends Brand {
  styleAsset: BrandStyles;
}

/** The brands that the user may choose among, each with its look. One whose look can't be read isn't offered. */
export async function fetchBrands(): Promise<OfferedBrand[]> {
  const { brandDTOs = [] }: { brandDTOs?: Brand[] } = await baseService.fetch({ url: "brands/user" });
  if (!brandDTOs.length) return [];
  const { batchDetailResponseDTOList: parts } = await baseService.batch<CurrentBrand>(
    { url: "batch" },
    {},
    {
      batchDetailRequestList: brandDTOs.map(({ brandId }) => ({
        methodType: "GET",
        uri: { value: "/brands/user/{id}", params: { id: brandId } },
        headers: { "Content-Id": brandId, "Content-Type": "application/json" },
      })),
    },
  );
  return brandDTOs.flatMap((brand) => {
    const { assetDTO } = parts.find(({ sequenceId }) => sequenceId === brand.brandId)?.responseObj ?? {};
    try {
      return assetDTO ? [{ ...brand, styleAsset: stylesOf(assetDTO) }] : [];
    } catch {
      return [];
    }
  });
}

export const createMapping = (brandId: string): Promise<Answer> =>
  baseService.add({ url: "brands/user/mapping", data: JSON.stringify({ brandId }) });

export const deleteMapping = (): Promise<Answer> => baseService.remove({ url: "brands/user/mapping" });
