import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { TradeGoods } from "@/records/trade-finance";

/** The total price of goods. It's 0 if the customer hasn't entered prices and numbers of units. */
export function worthOf(goods: readonly Partial<Pick<TradeGoods, "noOfUnits" | "pricePerUnit">>[], currency: string): number {
  let worth = 0;
  for (const { noOfUnits, pricePerUnit } of goods) worth += Number(noOfUnits ?? 0) * Number(pricePerUnit ?? 0);
  return rounded(worth, currency);
}

/** The most that can be drawn: the amount, plus the tolerance in percent. */
export const drawableOf = ({ amount, currency }: Amount, tolerance?: number | null): Amount => ({
  amount: rounded(amount + (amount * (tolerance ?? 0)) / 100, currency),
  currency,
});
