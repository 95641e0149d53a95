import { observable } from "mobx";
import { localCurrency } from "@/base-models/money";
import { type DepositPayout, instructionOf, newPayout } from "@/components/term-deposits/payout";
import type { Account } from "@/records/accounts";
import type { DepositProduct } from "@/records/deposits";
import type { Nominee } from "@/records/nominees";
import type { Term } from "../tenure-choice";
import type { NewRecurringDeposit } from "./model";

/** The entries for a new recurring deposit. */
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

/** Values that are known beforehand, e.g. from the calculator. */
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

/** Returns the data that the bank needs to calculate the interest and the maturity amount. */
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

/** Converts the entries to the request for a new deposit. A joint deposit has no nominee. */
export function depositOf(entry: DepositEntry): NewRecurringDeposit {
  const { id: _, ...payout } = instructionOf(entry.payout, "P", "account");
  return { ...termsOf(entry), payoutInstructions: [payout], nomineeDTO: entry.holdingPattern === "JOINT" ? null : entry.nominee };
}
