import type { Amount, Identifier } from "@/records/values";
import { accounts } from "../../data/accounts";
import { day } from "../../data/dates";
import { stored } from "../../server/state";

export interface Cheque {
  accountId: Identifier;
  chequeNumber: string;
  /** Used, not used, stopped, rejected, cancelled. */
  status: "U" | "N" | "S" | "R" | "C";
  reason?: string;
  amount?: Amount;
  /** Of its issue, until something happens to it. */
  date: string;
}

/** A book of twenty for every open current or savings account, of which six are used. Its numbers begin with the account's last digits. */
export const cheques = stored((): Cheque[] =>
  accounts
    .filter(({ type, status }) => type === "CSA" && status === "ACTIVE")
    .flatMap(({ id, currencyCode }) =>
      Array.from({ length: 20 }, (_, leaf): Cheque => {
        const cheque = { accountId: id, chequeNumber: `${id.value.slice(-4)}${String(leaf + 1).padStart(2, "0")}` };
        if (leaf >= 6) return { ...cheque, status: "N", date: day(-130) };
        return { ...cheque, status: "U", amount: { amount: 1500 + leaf * 750, currency: currencyCode }, date: day(-120 + leaf * 18) };
      }),
    ),
);
