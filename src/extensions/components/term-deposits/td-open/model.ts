import { showMessages } from "@/base-models/messages";
import { fetchRecord } from "@/base-models/service-base";
import { type DepositProduct, type DepositProductType, fetchDepositProducts } from "@/records/deposits";
import { nls } from "./texts";

interface Mapping {
  productIds?: { productId: string }[];
}

/** The products that the bank offers in a category, as its staff has mapped them. */
export async function fetchMappedProducts(category: string, productType: DepositProductType): Promise<readonly DepositProduct[]> {
  const mapped: Promise<Mapping | undefined> = fetchRecord(
    "userSegmentProductMapDTO",
    { url: "userSegmentProductMap/{category}", version: "cz/v1", mayLack: true },
    { category },
  );
  const [mapping, products] = await Promise.all([mapped, fetchDepositProducts(productType)]);
  if (!mapping) showMessages(null, [nls.noProducts], "ERROR");
  return products.filter(({ productId }) => mapping?.productIds?.some((one) => one.productId === productId));
}
