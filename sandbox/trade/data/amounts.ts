import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { TradeGoods } from "@/records/trade-finance";

/** What goods cost together, where the customer says so. */
export function worthOf(goods: readonly Partial<Pick<TradeGoods, "noOfUnits" | "pricePerUnit">>[], currency: string): number {
  let worth = 0;
  for (const { noOfUnits, pricePerUnit } of goods) worth += Number(noOfUnits ?? 0) * Number(pricePerUnit ?? 0);
  return rounded(worth, currency);
}

/** What may be drawn at the most: the amount, and so many per cent of it more. */
export const drawableOf = ({ amount, currency }: Amount, tolerance?: number | null): Amount => ({
  amount: rounded(amount + (amount * (tolerance ?? 0)) / 100, currency),
  currency,
});
