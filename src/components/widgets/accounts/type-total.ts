import type { Amount } from "@/base-models/values";
import { type Holding, worthOf } from "@/records/accounts";

/** What the accounts of one type come to. What is owed stands under its type's name, so it needs no sign. */
export function typeTotal(own: readonly Holding[], currency: string): Amount {
  const { amount } = worthOf(own, currency);
  return { amount: own[0]!.type === "CSA" ? amount : Math.abs(amount), currency };
}
