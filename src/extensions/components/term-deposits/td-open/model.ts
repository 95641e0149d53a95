import { showMessages } from "@/base-models/messages";
import { type DepositProduct, type DepositProductType, fetchDepositProducts, fetchProductMapping } from "@/records/deposits";
import { nls } from "./texts";

/** What is found where its staff have mapped nothing. */
const unmapped: readonly DepositProduct[] = [];

/** The products that the bank offers in a category, as its staff has mapped them. */
export async function fetchMappedProducts(category: string, productType: DepositProductType): Promise<readonly DepositProduct[]> {
  const [mapping, products] = await Promise.all([fetchProductMapping(category), fetchDepositProducts(productType)]);
  return mapping ? products.filter(({ productId }) => mapping.productIds?.some((one) => one.productId === productId)) : unmapped;
}

export function tellUnmapped(products: readonly DepositProduct[]): void {
  if (products === unmapped) showMessages(null, [nls.noProducts], "ERROR");
}
