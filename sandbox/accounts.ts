/*
 * Serves the user's accounts, in one list or by type, along with single accounts and their
 * transactions. Lists go through `listed`, which applies the filters of the query, while single
 * accounts come from `accountOf` with the type that the address implies. Transactions are picked
 * from the shared `ledger` by account.
 */
import { type Account, accountOf, accountsOf } from "./data/accounts";
import { debitCards } from "./data/cards";
import { ledger } from "./data/ledger";
import { where } from "./server/records";
import { alsoBelow, get } from "./server/resource";

/** Closed accounts are listed only when they are asked for. */
const listed = <Item extends Account>(accounts: Item[], query: URLSearchParams) => ({
  accounts: where(query.has("status") ? accounts : accounts.filter(({ status }) => status !== "CLOSED"), query, "status", "module", {
    accountCurrency: ({ currencyCode }, wanted) => currencyCode === wanted,
  }),
});

/** What the path calls each type of account. */
const types = { demandDeposit: "CSA", deposit: "TRD", loan: "LON", CSA: "CSA", TRD: "TRD", LON: "LON" } as const;

export default [
  get("accounts", ({ user, query }) => listed(accountsOf(user), query)),
  alsoBelow("cz/v1", [
    get("accounts/demandDeposit", ({ user, query }) => listed(accountsOf(user, "CSA"), query)),
    get("accounts/demandDeposit?expand=DEBITCARDS", ({ user, query }) => {
      // The cards are matched by reference, so a card belongs to an account only if it holds the
      // very same `id` object.
      const { accounts } = listed(accountsOf(user, "CSA"), query);
      return {
        accounts: accounts.map((account) => ({ ...account, debitCards: debitCards.filter((card) => card.accountId === account.id) })),
      };
    }),
    get("accounts/deposit", ({ user, query }) => listed(accountsOf(user, "TRD"), query)),
    get("accounts/loan", ({ user, query }) => listed(accountsOf(user, "LON"), query)),
  ]),
  get("accounts/demandDeposit/{accountId}", ({ user, accountId }) => ({ demandDepositAccountDTO: accountOf(user, accountId, "CSA") })),
  get("accounts/deposit/{accountId}", ({ user, accountId }) => ({ termDepositDetails: accountOf(user, accountId, "TRD") })),
  get("accounts/loan/{accountId}", ({ user, accountId }) => ({ loanAccountDetails: accountOf(user, accountId, "LON") })),
  get("accounts/{type}/{accountId}/transactions", ({ user, type, accountId, query }) => {
    const account = accountOf(user, accountId, types[type as keyof typeof types]);
    // `filter` returns a new array, so `reverse` puts the last entries first without changing the
    // ledger itself.
    const entries = ledger.filter(({ key }) => key.accountId === account.id.value).reverse();
    // Both dates are cut to their first ten characters, so the time of day doesn't count and both
    // limits are inclusive: an entry late on the last day is still found. Type "A" lets every
    // entry through.
    const found = where(entries, query, {
      fromDate: ({ date }, from) => date.slice(0, 10) >= from.slice(0, 10),
      toDate: ({ date }, to) => date.slice(0, 10) <= to.slice(0, 10),
      transactionType: ({ transactionType }, wanted) => wanted === "A" || transactionType === wanted,
    });
    // The limit applies after filtering. With 5, the first five matches are returned, and without
    // a number, all of them.
    return { items: found.slice(0, Number(query.get("noOfTransactions") ?? found.length)) };
  }),
];
