import type { Account } from "../../data/accounts";
import { day } from "../../data/dates";

/** What was credited to an account and isn't cleared yet: a cheque on every account whose number ends in 1, unless it was opened since. */
export const unclearFundsOf = ({ id, currencyCode, openingDate }: Account) =>
  id.value.endsWith("1") && openingDate < day(-1)
    ? [{ date: day(-1), clearingDate: day(1), description: "Cheque 004417", amount: { amount: 12_500, currency: currencyCode } }]
    : [];
