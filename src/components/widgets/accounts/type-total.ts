import type { Amount } from "@/base-models/values";
import { type Holding, type HoldingType, netWorthOf } from "@/records/accounts";

/** What is owed stands under its type's name, so it needs no sign. A card that was paid too much has one: less than nothing is owed. */
export const underType = (type: HoldingType, { amount, currency }: Amount): Amount => ({
  amount: type === "CSA" ? amount : type === "CCA" ? 0 - amount : Math.abs(amount),
  currency,
});

/** What the accounts of one type come to. */
export const typeTotal = (own: readonly Holding[], currency: string): Amount => underType(own[0]!.type, netWorthOf(own, currency));
