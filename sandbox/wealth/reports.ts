/*
 * Serves the capital gains, dividends and transactions of an investment account as reports. Each
 * request finds the account through its user, fetches the entries for its id and filters them by
 * the query. Capital gains are narrowed down by financial year, the other two by a period.
 */
import type { User } from "../data/users";
import { where } from "../server/records";
import { get, locked } from "../server/resource";
import { investmentAccountOf } from "./data/investment-accounts";
import { capitalGainsOf, dividendsOf, transactionsOf } from "./data/reports";

const idOf = (user: User, accountId: string) => investmentAccountOf(user, accountId).accountId.value;

/** Filters by the first and the last day of a period. */
const period = {
  // Dates are compared as text, which works because they begin with year, month and day. Both ends
  // count. Without the cut, a time of day would make an entry of the last day greater than a plain
  // `toDate` and drop it.
  fromDate: ({ date }: { date: string }, from: string) => date.slice(0, 10) >= from.slice(0, 10),
  toDate: ({ date }: { date: string }, to: string) => date.slice(0, 10) <= to.slice(0, 10),
};

/**
 * Tells the app that the report starts at its first entry and that no further part follows.
 */
const whole = { startSeqNumber: 1, moreIndicator: false };

export default locked([
  get("accounts/investmentAccounts/{accountId}/capitalGains", ({ user, accountId, query }) => ({
    capitalGainReportsDTO: {
      ...whole,
      reportHoldings: where(
        capitalGainsOf(idOf(user, accountId)),
        query,
        "fundHouseCode",
        "schemeCode",
        "financialYear",
        "capitalGainLossType",
      ),
    },
  })),
  get("accounts/investmentAccounts/{accountId}/dividends", ({ user, accountId, query }) => ({
    dividendReportsDTO: {
      ...whole,
      reportHoldings: where(dividendsOf(idOf(user, accountId)), query, "fundHouseCode", "schemeCode", period),
    },
  })),
  get("accounts/investmentAccounts/{accountId}/transactions", ({ user, accountId, query }) => ({
    transactionReportsDTO: {
      ...whole,
      reportHoldings: where(transactionsOf(idOf(user, accountId)), query, "fundHouseCode", "schemeCode", "transactionType", period),
    },
  })),
]);
