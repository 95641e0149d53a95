import type { Identifier } from "@/base-models/values";
import type { IssuedCheque } from "@/records/cheques";
import { accounts } from "../../data/accounts";
import { day } from "../../data/dates";
import { stored } from "../../server/state";
import "../../deposits/data/deposit-samples"; // adds accounts that need cheques, too

export interface Cheque extends IssuedCheque {
  accountId: Identifier;
  /** The day of the cheque's issue, or of its latest change. */
  date: string;
}

/** A cheque's number begins with the last four digits of its account. */
const leafOf = (accountId: Identifier, leaf: number) => ({
  accountId,
  chequeNumber: `${accountId.value.slice(-4)}${String(leaf + 1).padStart(2, "0")}`,
});

/** A cheque book with twenty leaves for each active current or savings account. Six are used. */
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

/** Issues a cheque book. Its numbers continue those of the account's earlier cheques. */
export function issueBook(accountId: Identifier, leaves: number): void {
  const before = cheques.filter((cheque) => cheque.accountId.value === accountId.value).length;
  for (let leaf = before; leaf < before + leaves; leaf++) cheques.push({ ...leafOf(accountId, leaf), status: "N", date: day(0) });
}
