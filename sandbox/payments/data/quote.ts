import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { costOf } from "../../data/forex";

/** The payer's charges for an international payment, by who bears them. */
const foreignCharges = { OUR: 1_500, SHA: 750, BEN: 0 };

/** The cost of a payment in the currency of the paying account. Domestic payments only cost the exchange. */
export function quote({ amount, currency }: Amount, from: string, charges?: keyof typeof foreignCharges, rate?: number) {
  const cost = rate ?? costOf(currency, from);
  const chargesAmount = charges && { amount: rounded(foreignCharges[charges] * costOf("INR", from), from), currency: from };
  return {
    /** Rates are stated in rupees if these are paid or debited. */
    exchangeRate: currency === from ? undefined : Number((currency === "INR" ? 1 / cost : cost).toPrecision(6)),
    chargesAmount,
    debitAmount: { amount: rounded(amount * cost + (chargesAmount?.amount ?? 0), from), currency: from },
  };
}
