import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { costOf } from "../../data/forex";

/** What the bank asks for a payment abroad. Whoever receives it may bear it instead. */
const foreignCharges = { OUR: 1_500, SHA: 750, BEN: 0 };

/** What a payment costs in the currency of its account. Within the country only the exchange does. */
export function quote({ amount, currency }: Amount, from: string, charges?: keyof typeof foreignCharges, rate?: number) {
  const cost = rate ?? costOf(currency, from);
  const chargesAmount = charges && { amount: rounded(foreignCharges[charges] * costOf("INR", from), from), currency: from };
  return {
    /** Rates are told in rupees wherever these are paid or received. */
    exchangeRate: currency === from ? undefined : Number((currency === "INR" ? 1 / cost : cost).toPrecision(6)),
    chargesAmount,
    debitAmount: { amount: rounded(amount * cost + (chargesAmount?.amount ?? 0), from), currency: from },
  };
}
