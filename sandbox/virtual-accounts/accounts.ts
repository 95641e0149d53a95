/*
 * Lets a company's users list, open, change and close virtual accounts, and read their balances
 * and transactions. Handlers for a single account go through virtualAccountOf, which finds it for
 * this user, and the lists go through findAccounts. What is stored about an account is split: its
 * name and status are in virtualAccounts, its entity, product, frequency and real account in
 * details under its number, and its movements in entries. A change therefore has to write to the
 * right one of these, after all its checks.
 */
import { sumOf, totalsOf } from "@/base-models/money";
import { virtualAccounts } from "../data/account-access";
import { earlierOf, monthEnds } from "../data/dates";
import { currencies } from "../data/forex";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { pick, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, own, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { customerOf, listed, node } from "./data/customers";
import { checkPlace, openVirtual } from "./data/opening";
import { structureWith } from "./data/structures";
import { balanceOn, details, entries, realAccountsOf, virtualAccountOf, virtualAccountsOf } from "./data/virtual-accounts";

/**
 * Used for opening as well as for changing, so a change sends the complete account. A missing
 * realAccountNo means that the account has no real account, not that the present link stays.
 */
const takes = {
  virtualAccountNo: "text",
  virtualAccountName: "text",
  virtualEntityId: "text",
  currency: "text",
  product: oneOf("REMIT", "EXPENSE", "POOL"),
  frequency: oneOf("daily", "weekly", "monthly", "quarterly", "halfYearly", "yearly"),
  "realAccountNo?": "text",
} as const;

/**
 * Prepares a change: account is the combined view, for checks, and listedAccount is the entry in
 * virtualAccounts to write to. Closed accounts are refused here, so they can neither be modified
 * nor closed a second time. The search for the entry relies on virtualAccountOf having found the
 * number already.
 */
function openOne(user: User, number: string, taskCode: string) {
  const account = virtualAccountOf(user, number, taskCode);
  if (account.status === "closed") refuse("PERN_VAM_0032", "This virtual account is closed.");
  return { account, listedAccount: virtualAccounts.find(({ accountNumber }) => accountNumber.value === number)! };
}

/** The parameter for how an account is linked can be written in two ways. */
const findAccounts = (user: User, query: URLSearchParams) => {
  customerOf(user, query);
  return where(virtualAccountsOf(user), query, "virtualEntityId", "currency", "status", "product", "realAccountNo", "realAccLinkage", {
    realAcclinkage: ({ realAccLinkage }, wanted) => realAccLinkage === wanted,
  });
};

export default [
  get("currencies", { currencies }),

  get("accounts/vamAccounts", ({ user, query }) => ({
    accounts: realAccountsOf(user, query.get("taskCode")).map((account) => ({
      realAccountNo: account.id,
      accountName: account.accountNickname ?? account.productDTO.name,
      branchCode: account.branchCode,
      currency: account.currencyCode,
      availableBalance: account.availableBalance,
    })),
  })),

  get("virtualAccounts", ({ user, query }) => listed(findAccounts(user, query), query)),
  /** The balance of each account, without its other details. Closed accounts are only included if the query asks for a status. */
  get("virtualAccounts/summary", ({ user, query }) =>
    listed(
      findAccounts(user, query)
        .filter(({ status }) => status !== "closed" || query.get("status"))
        .map((account) => pick(account, "virtualAccountNo", "currency", "availableBal")),
      query,
    ),
  ),
  get("virtualAccounts/{number}", ({ user, number }) => node(virtualAccountOf(user, number))),
  get("virtualAccounts/balance", ({ user, query }) => {
    // A missing number is looked up as an empty text and so is handled like any other number that
    // isn't found.
    const { virtualAccountNo, availableBal, currency } = virtualAccountOf(user, query.get("virtualAccountNo") ?? "");
    // The currency can't be left out: a missing parameter is null, which equals no currency and is
    // refused too.
    if (query.get("virtualAccountCcy") !== currency) refuse("PERN_VAM_0033", say`The virtual account is in ${currency}.`);
    return node({ virtualAccountNo, availableBal, virtualAccountCcy: currency });
  }),
  get("virtualAccounts/currencyPosition", ({ user, query }) => {
    const accounts = findAccounts(user, query);
    // Makes one row for each currency. Accounts with 100 and 50 in INR and one with 20 in USD give
    // 150 INR for 2 accounts and 20 USD for 1.
    const totals = totalsOf(accounts.map(({ availableBal: amount, currency }) => ({ amount, currency })));
    return listed(
      totals.map(({ amount, currency }) => ({
        currency,
        numberOfVirtualAccounts: accounts.filter((account) => account.currency === currency).length,
        availableBal: amount,
      })),
      query,
    );
  }),
  /** The balances of accounts at the end of each month in a period, and on its last day. Days before an account was opened are left out. */
  own(
    post(
      "virtualAccounts/valueDatedBalances",
      { virtualAccounts: listOf({ virtualAccountNo: "text", virtualAccountCcy: "text" }), fromDate: "date", toDate: "date" },
      ({ user, body: { virtualAccounts: asked, fromDate, toDate } }) => {
        // The period is cut off at today, as later balances aren't known. From 10 January to 15
        // March, the dates are the ends of January and February and then 15 March, if that day has
        // come.
        const dates = monthEnds(fromDate, earlierOf(toDate, today()));
        return node(
          asked.map(({ virtualAccountNo }) => {
            // Looks up each account for this user, so one that they can't use refuses the whole
            // request. The currency is the account's own and not the one that was sent.
            const { currency, creationDate } = virtualAccountOf(user, virtualAccountNo);
            // Dates written as year, month and day can be compared as text. The creation time is
            // cut off first, because "2024-01-31" sorts before "2024-01-31T09:00" and the day of
            // opening would be lost.
            const balances = dates
              .filter((valueDate) => valueDate >= creationDate.slice(0, 10))
              .map((valueDate) => ({ valueDate, availableBal: balanceOn(virtualAccountNo, currency, valueDate) }));
            return { virtualAccountNo, currency, balances };
          }),
        );
      },
    ),
  ),
  get("virtualAccounts/{number}/transactions", ({ user, query, number }) => {
    // Needed for more than the currency: entries holds the movements of all accounts, and this
    // lookup is what limits the user to their own.
    const { currency } = virtualAccountOf(user, number);
    // A missing or empty date leaves that end open. As text, "0" sorts before and "9" after dates
    // in years that begin with 1 to 8.
    const [from, to] = [query.get("fromDate") || "0", query.get("toDate") || "9"];
    // Both days of the period are included. Amounts are stored with a sign and told without one:
    // -250 becomes 250 with the type D, while zero and more get C. The rows are reversed at the
    // end, so the last entry comes first.
    const rows = entries
      .filter((entry) => entry.virtualAccountNo === number && entry.date.slice(0, 10) >= from && entry.date.slice(0, 10) <= to)
      .map(({ date, description, referenceNumber, amount }) => ({
        date,
        description,
        referenceNumber,
        amount: { amount: Math.abs(amount), currency },
        transactionType: amount < 0 ? "D" : "C",
      }))
      .toReversed();
    // Filters the finished rows and not the entries, because transactionType only exists once a
    // row has been made.
    const found = where(rows, query, "transactionType", "referenceNumber~");
    return query.has("media") ? { transactions: found } : node(found);
  }),

  task(
    "VAMA_M_CVA",
    "Create Virtual Account",
    post("virtualAccounts", takes, ({ user, body }) => openVirtual(user, body)),
  ),
  task(
    "VAMA_M_UVA",
    "Modify Virtual Account",
    put("virtualAccounts/{virtualAccountNo}", takes, ({ user, virtualAccountNo: number, body }) => {
      const { account, listedAccount } = openOne(user, number, "VAMA_M_UVA");
      const { virtualEntityId, product, frequency, realAccountNo = "" } = body;
      checkPlace(user, "VAMA_M_UVA", body);
      if (body.currency !== account.currency) refuse("PERN_VAM_0035", "An account's currency can't be changed.");
      // Both sides use an empty text for no real account, so leaving it out for an unlinked
      // account is no change. The two refusals inside concern only a link that is added, removed
      // or replaced.
      if (realAccountNo !== (account.realAccountNo?.value ?? "")) {
        if (account.structureCode) refuse("PERN_VAM_0036", "This account's structure determines its real account.");
        // Any balance other than zero blocks a new link, including a negative one.
        if (account.availableBal) refuse("PERN_VAM_0037", "Move the money out of this account before you link it elsewhere.");
      }
      // All refusals lie above, so a refused request leaves both places untouched. The currency
      // isn't written, as it has been found equal.
      listedAccount.displayName = body.virtualAccountName;
      Object.assign(details[number]!, { virtualEntityId, product, frequency, realAccountNo });
    }),
  ),
  task(
    "VAMA_M_DVA",
    "Delete Virtual Account",
    remove("virtualAccounts/{virtualAccountNo}", ({ user, virtualAccountNo: number }) => {
      const { account, listedAccount } = openOne(user, number, "VAMA_M_DVA");
      // An account that belongs to a structure has to be taken out first, even if it is empty, so
      // that no structure refers to a closed account.
      if (structureWith(number)) refuse("PERN_VAM_0038", "Please remove this account from its structure first.");
      if (sumOf([account.availableBal], account.currency)) refuse("PERN_VAM_0039", "Move the money out of this account first.");
      // Closing only sets the status. The details and entries remain, so the account's history can
      // still be read, while openOne refuses further changes.
      listedAccount.accountStatus = "CLOSED";
    }),
  ),
];
