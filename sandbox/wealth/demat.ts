/*
 * Answers read requests about a customer's securities accounts from sample data. A request that
 * names an account first looks it up among the user's own, so another customer's number is refused
 * just like an unknown one. Rows are then picked by the query's `isin` and, where they are dated,
 * by its period. The list of securities is the one route that doesn't look at the user.
 */
import { accountsOf } from "../data/accounts";
import { day } from "../data/dates";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { findOrRefuse, where } from "../server/records";
import { get } from "../server/resource";
import { bill, dematAccounts, dematRequests, holdings, instructions, securities, transactionsBetween } from "./data/demat";

/**
 * `partyId` is there for this comparison, and the routes take it out again before they show an
 * account.
 */
const accountsHeld = (user: User) => dematAccounts.filter(({ partyId }) => partyId === user.party.id.value);
const accountHeld = (user: User, accountNumber: string) => findOrRefuse(accountsHeld(user), accountNumber, "accountNumber");

/** The period in a query. Without dates, it's everything up to today. */
const periodOf = (query: URLSearchParams): [from: string, to: string] => [
  (query.get("fromDate") || "2000-01-01").slice(0, 10),
  (query.get("toDate") || day(0)).slice(0, 10),
];

/**
 * Both ends of the period count. The first ten characters of an ISO date sort as text in date
 * order, so a time of day in a row or in the query makes no difference.
 */
const within =
  (query: URLSearchParams) =>
  (date: string): boolean => {
    const [from, to] = periodOf(query);
    return date.slice(0, 10) >= from && date.slice(0, 10) <= to;
  };

const account = "cz/v1/accounts/demat/{accountNumber}";

/**
 * `accountHeld` stands before `&&` purely as a check: it refuses or returns an object, which is
 * truthy, so the answer is the right-hand side.
 */
export default [
  get("cz/v1/accounts/demat", ({ user }) => ({ dematAccounts: accountsHeld(user).map(({ partyId, ...shown }) => shown) })),
  get(account, ({ user, accountNumber }) => {
    const { partyId, ...held } = accountHeld(user, accountNumber);
    const { postalAddress } = user.party.addresses[0]!;
    const address = [postalAddress.line1, postalAddress.city, postalAddress.zipCode].join(", ");
    // A user without such an account still gets billing and dividend details, with a fixed number
    // instead.
    const payer = accountsOf(user, "CSA")[0];
    const bankAccount = { number: payer?.id ?? identifier("100100000000"), description: "Savings Account", micrCode: "400999002" };
    return {
      dematAccountDetails: {
        ...held,
        firstHolderAddress: address,
        firstHolderFather: "Suresh Verma",
        secondHolderFather: "Suresh Verma",
        billingAccount: { ...bankAccount, information: "Charges are debited here", bankName: "Brimora Bank" },
        dividendAccount: {
          ...bankAccount,
          information: "Dividends are paid here",
          bankName: "Brimora Bank",
          bankBranch: "Fort, Mumbai",
          bankAddress: "12 Bazar Gate Street, Mumbai",
        },
        nominee: { relationship: "Nominee", name: "Rohan Verma", address },
      },
    };
  }),
  get(`${account}/holdings`, ({ user, accountNumber }) => accountHeld(user, accountNumber) && holdings()),
  get(`${account}/bill`, ({ user, accountNumber }) => accountHeld(user, accountNumber) && { bill }),
  get(`${account}/transactions`, ({ user, accountNumber, query }) => ({
    lines: accountHeld(user, accountNumber) && where(transactionsBetween(...periodOf(query)), query, "isin"),
  })),
  get(`${account}/instructions`, ({ user, accountNumber, query }) => ({
    lines:
      accountHeld(user, accountNumber) &&
      where(instructions, query, "isin").filter(({ instructionDate }) => within(query)(instructionDate)),
  })),
  get(`${account}/requests`, ({ user, accountNumber, query }) => ({
    lines: accountHeld(user, accountNumber) && where(dematRequests, query, "isin").filter(({ drnDate }) => within(query)(drnDate)),
  })),
  get("cz/v1/demat/securities", ({ query }) => ({ securities: where(securities, query, "isin") })),
];
