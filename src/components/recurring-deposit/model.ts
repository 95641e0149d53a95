import { localCurrency } from "@/base-models/money";
import { type DepositProduct, findDepositProducts } from "@/records/deposits";

export const fetchRecurringProducts = (): Promise<readonly DepositProduct[]> =>
  findDepositProducts({ productModule: "RD", depositProductType: "CON" });

/** The currency of a deposit once this product was chosen for it: the same as before, if the product takes it. */
export function currencyWith(product: DepositProduct | undefined, before: string): string {
  const offered = product?.amountParameters.map(({ currency }) => currency) ?? [];
  return offered.includes(before) ? before : (offered[0] ?? localCurrency());
}
