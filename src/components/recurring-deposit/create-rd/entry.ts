import { observable } from "mobx";
import { localCurrency } from "@/base-models/money";
import { type DepositPayout, instructionOf, newPayout } from "@/components/term-deposits/payout";
import type { Account } from "@/records/accounts";
import type { DepositProduct } from "@/records/deposits";
import type { Nominee } from "@/records/nominees";
import type { Term } from "../tenure-choice";
import type { NewRecurringDeposit } from "./model";

/** A new recurring deposit as it is being entered. */
export interface DepositEntry {
  product: DepositProduct | null;
  amount: number | null;
  currency: string;
  term: Term;
  source: Account | null;
  holdingPattern: "SINGLE" | "JOINT";
  payout: DepositPayout;
  nominee: Nominee | null;
}

/** What is known of it beforehand, such as from a calculation. */
export interface Prepared {
  productId: string;
  amount: number;
  currency: string;
  years: number;
  months: number;
}

export const newEntry = (prepared?: Prepared): DepositEntry => ({
  product: null,
  amount: prepared?.amount ?? null,
  currency: prepared?.currency ?? localCurrency(),
  term: observable({ years: prepared?.years ?? null, months: prepared?.months ?? null }),
  source: null,
  holdingPattern: "SINGLE",
  payout: newPayout(),
  nominee: null,
});

/** What the figures of a deposit depend on. */
export function termsOf({ product, amount, currency, term, source, holdingPattern }: DepositEntry): NewRecurringDeposit {
  const { productId, name, module } = product!;
  return {
    partyName: "", // the bank knows who is signed in
    partyId: "",
    module,
    holdingPattern,
    productDTO: { productId, name, depositProductModule: module },
    principalAmount: { amount: amount!, currency },
    tenure: { days: "0", months: `${term.months}`, years: `${term.years}` },
    payInInstruction: source ? [{ accountId: source.id, branchId: source.branchCode, percentage: 100 }] : [],
    rollOverType: "A",
    nomineeDTO: null,
  };
}

/** A deposit of several people carries no nominee. */
export function depositOf(entry: DepositEntry): NewRecurringDeposit {
  const { id: _, ...payout } = instructionOf(entry.payout, "P", "account");
  return { ...termsOf(entry), payoutInstructions: [payout], nomineeDTO: entry.holdingPattern === "JOINT" ? null : entry.nominee };
}
