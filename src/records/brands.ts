import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchOnlyList } from "@/base-models/service-base";

/** A brand's style values by the name of their style variable. A number counts in rem. */
export type BrandStyles = Record<string, string | number | null | undefined>;

/** A brand as the bank lists it. */
export interface Brand {
  brandId: string;
  brandName: string;
  brandDescription?: string;
  availableForSelection: boolean;
  creationDate: string;
  /** The whole application wears it. */
  active: boolean;
}

export const fetchAllBrands = (): Promise<Brand[]> => fetchOnlyList({ url: "brands" });

/** A brand that was deleted meanwhile keeps its id. */
export const nameOfBrand = async (brandId: string): Promise<string> =>
  (await unlessFailed(fetchAllBrands, [])).find((brand) => brand.brandId === brandId)?.brandName ?? brandId;
