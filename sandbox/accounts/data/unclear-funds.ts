import type { Amount } from "@/base-models/values";
import { type Account, accounts } from "../../data/accounts";
import { day } from "../../data/dates";
import { book } from "../../data/ledger";
import { numberOf } from "../../data/parties";
import "../../deposits/data/deposit-samples"; // adds accounts that have uncleared funds, too
import { daily, today } from "../../server/clock";
import { stored } from "../../server/state";

interface UnclearFund {
  accountId: string;
  date: string;
  clearingDate: string;
  description: string;
  amount: Amount;
}

/** Deposited cheques that haven't cleared yet: one for each current or savings account whose number ends in 1. */
export const unclearFunds = stored((): UnclearFund[] =>
  accounts
    .filter(({ id, type }) => type === "CSA" && numberOf(id).endsWith("1"))
    .map(({ id, currencyCode }) => ({
      accountId: id.value,
      date: day(-1),
      clearingDate: day(1),
      description: "Cheque 004417",
      amount: { amount: 12_500, currency: currencyCode },
    })),
);

export const unclearFundsOf = ({ id }: Account) =>
  unclearFunds.filter(({ accountId }) => accountId === id.value).map(({ accountId: _, ...fund }) => fund);

/** Credits cheques to their accounts at the end of their clearing day. */
daily(() => {
  for (const fund of unclearFunds.filter(({ clearingDate }) => clearingDate.slice(0, 10) <= today())) {
    unclearFunds.splice(unclearFunds.indexOf(fund), 1);
    const account = accounts.find(({ id }) => id.value === fund.accountId);
    if (account) book(account, fund.amount.amount, fund.description);
  }
});
