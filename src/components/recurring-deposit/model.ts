import { localCurrency } from "@/base-models/money";
import { type DepositProduct, findDepositProducts } from "@/records/deposits";

export const fetchRecurringProducts = (): Promise<readonly DepositProduct[]> =>
  findDepositProducts({ productModule: "RD", depositProductType: "CON" });

/**
 * Returns the currency of a deposit after a product was chosen: the previous one if the product allows it, or else the product's first one.
 */
export function currencyWith(product: DepositProduct | undefined, before: string): string {
  const offered = product?.amountParameters.map(({ currency }) => currency) ?? [];
  return offered.includes(before) ? before : (offered[0] ?? localCurrency());
}
