import { showMessages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { type DepositProduct, type DepositProductType, fetchDepositProducts } from "@/records/deposits";
import { nls } from "./texts";

interface Mapped {
  userSegmentProductMapDTO?: { productIds?: { productId: string }[] };
}

/** The products that the bank offers in a category, as its staff has mapped them. */
export async function fetchMappedProducts(category: string, productType: DepositProductType): Promise<readonly DepositProduct[]> {
  const mapped: Promise<Mapped> = baseService.fetch(
    { url: "userSegmentProductMap/{category}", version: "cz/v1", mayLack: true },
    { category },
  );
  const [{ userSegmentProductMapDTO: mapping }, products] = await Promise.all([mapped, fetchDepositProducts(productType)]);
  if (!mapping) showMessages(null, [nls.noProducts], "ERROR");
  return products.filter(({ productId }) => mapping?.productIds?.some((one) => one.productId === productId));
}
