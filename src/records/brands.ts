import { unlessLate } from "@/base-models/calls/unless-late";
import { fetchOnlyList } from "@/base-models/service-base";

/** The values of a brand's style variables, by name. Numbers are in rem. */
export type BrandStyles = Record<string, string | number | null | undefined>;

/** A brand as the bank lists it. */
export interface Brand {
  brandId: string;
  brandName: string;
  brandDescription?: string;
  availableForSelection: boolean;
  creationDate: string;
  /** True if the whole app uses this brand. */
  active: boolean;
}

export const fetchAllBrands = (): Promise<Brand[]> => fetchOnlyList({ url: "brands" });

/** Returns the name of a brand, or its ID if the brand was deleted or can't be read. */
export const nameOfBrand = async (brandId: string): Promise<string> =>
  (await unlessLate(fetchAllBrands, [])).find((brand) => brand.brandId === brandId)?.brandName ?? brandId;
