import { showMessages } from "@/base-models/messages";
import { type DepositProduct, type DepositProductType, fetchDepositProducts, fetchProductMapping } from "@/records/deposits";
import { nls } from "./texts";

/** Returned if the bank's staff have mapped no products to the category. */
const unmapped: readonly DepositProduct[] = [];

/** Returns the products of a category, as the bank's staff have mapped them. */
export async function fetchMappedProducts(category: string, productType: DepositProductType): Promise<readonly DepositProduct[]> {
  const [mapping, products] = await Promise.all([fetchProductMapping(category), fetchDepositProducts(productType)]);
  return mapping ? products.filter(({ productId }) => mapping.productIds?.some((one) => one.productId === productId)) : unmapped;
}

export function tellUnmapped(products: readonly DepositProduct[]): void {
  if (products === unmapped) showMessages(null, [nls.noProducts], "ERROR");
}
