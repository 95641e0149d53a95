import type { Amount } from "@/base-models/values";
import { type Holding, type HoldingType, netWorthOf } from "@/records/accounts";

/**
 * Returns a balance as it's shown under the heading of its type, where debts on loans and credit cards have no sign. An overpaid credit
 * card is negative, since less than nothing is owed.
 */
export const underType = (type: HoldingType, { amount, currency }: Amount): Amount => ({
  amount: type === "CSA" ? amount : type === "CCA" ? 0 - amount : Math.abs(amount),
  currency,
});

/** Returns the total of accounts of the same type, as it's shown under their heading. */
export const typeTotal = (own: readonly Holding[], currency: string): Amount => underType(own[0]!.type, netWorthOf(own, currency));
