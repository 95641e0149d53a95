import type { Identifier } from "@/base-models/values";
import type { IssuedCheque } from "@/records/cheques";
import { accounts } from "../../data/accounts";
import { day } from "../../data/dates";
import { stored } from "../../server/state";
import "../../deposits/data/deposit-samples"; // whose accounts have cheques, too

export interface Cheque extends IssuedCheque {
  accountId: Identifier;
  /** Of its issue, until something happens to it. */
  date: string;
}

/** The numbers of an account's cheques begin with its last digits. */
const leafOf = (accountId: Identifier, leaf: number) => ({
  accountId,
  chequeNumber: `${accountId.value.slice(-4)}${String(leaf + 1).padStart(2, "0")}`,
});

/** A book of twenty for every open current or savings account, of which six are used. */
export const cheques = stored((): Cheque[] =>
  accounts
    .filter(({ type, status }) => type === "CSA" && status === "ACTIVE")
    .flatMap(({ id, currencyCode }) =>
      Array.from({ length: 20 }, (_, leaf): Cheque => {
        const cheque = leafOf(id, leaf);
        if (leaf >= 6) return { ...cheque, status: "N", date: day(-130) };
        return { ...cheque, status: "U", amount: { amount: 1500 + leaf * 750, currency: currencyCode }, date: day(-120 + leaf * 18) };
      }),
    ),
);

/** Adds a new book to those that an account has. */
export function issueBook(accountId: Identifier, leaves: number): void {
  const before = cheques.filter((cheque) => cheque.accountId.value === accountId.value).length;
  for (let leaf = before; leaf < before + leaves; leaf++) cheques.push({ ...leafOf(accountId, leaf), status: "N", date: day(0) });
}
