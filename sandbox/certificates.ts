/*
 * Works out balance and interest certificates from the ledger on each call, and stores nothing. A
 * period is checked and cut into month ends. The interest lists then have a row for each month end
 * with a balance, while the loan certificates just use the number of month ends. Interest is
 * simple: the balance times the yearly rate in percent, divided by 1200 for each month. Dates are
 * handled as YYYY-MM-DD text, which sorts in date order.
 */
import { type Account, accountOf, accountsOf, type Loan } from "./data/accounts";
import { branches } from "./data/branches";
import { ledger } from "./data/ledger";
import { identifier } from "./data/parties";
import type { User } from "./data/users";
import { one } from "./server/records";
import { refuse } from "./server/refusal";
import { get } from "./server/resource";
import type { Amount } from "./server/shape";

/**
 * Rounds to two decimals by way of hundredths: 1234.567 becomes 1234.57.
 */
const rounded = (amount: number, currency = "INR"): Amount => ({ amount: Math.round(amount * 100) / 100, currency });

/**
 * Takes the running balance after the account's last entry on or before the day. This needs a
 * ledger in ascending order of date. An account without an entry by then has a balance of 0.
 */
const balanceOn = (account: Account, day: string) =>
  ledger.findLast(({ key, date }) => key.accountId === account.id.value && date.slice(0, 10) <= day)?.runningBalance.amount ?? 0;

/**
 * Percent per year: a flat 3 for `CSA` accounts, the account's own rate for others.
 */
const rateOf = (account: Account) => (account.type === "CSA" ? 3 : account.interestRate);

/** The last days of the months in a period, and its own last day. */
function monthEnds(fromDate: string, toDate: string): string[] {
  // From 2025-01-15 to 2025-03-10, the result is 2025-01-31, 2025-02-28 and 2025-03-10. Its length
  // is thus the number of calendar months touched, and part of a month counts as one.
  const ends: string[] = [];
  const end = new Date(`${fromDate.slice(0, 7)}-01`);
  for (;;) {
    // Day 0 of the next month is the last day of the current one, whatever its length.
    end.setUTCMonth(end.getUTCMonth() + 1, 0);
    const day = end.toISOString().slice(0, 10);
    // Stops on equality too, so a period that ends with a month doesn't list that day twice.
    if (day >= toDate) return [...ends, toDate];
    ends.push(day);
    // Moves on to the first of the next month. Without this step, the loop would find the same
    // month end forever.
    end.setUTCDate(end.getUTCDate() + 1);
  }
}

/** The period that is asked for. */
function periodOf(query: URLSearchParams): [fromDate: string, toDate: string] {
  // A missing date is read as empty text, which gives an invalid date and is refused below.
  const days = ["fromDate", "toDate"].map((name) => new Date(query.get(name) ?? ""));
  // A period of a single day is allowed.
  if (days.some((day) => Number.isNaN(day.getTime())) || days[0]! > days[1]!) refuse("PERN_CRT_0001", "This period isn't valid.");
  return days.map((day) => day.toISOString().slice(0, 10)) as [string, string];
}

/** A month's interest at each month's end, on what stood on the account then. */
const interestOf = (account: Account, query: URLSearchParams) =>
  monthEnds(...periodOf(query)).flatMap((date) => {
    // Takes the size of the balance, so a negative one earns positive interest. At 3 percent,
    // 40,000 gives 40,000 × 3 / 1200 = 100 for the month. A month end with a balance of 0 gets no
    // row.
    const balance = Math.abs(balanceOn(account, date));
    return balance
      ? [
          {
            accountId: identifier(account.id.value),
            productName: account.productDTO.name,
            date,
            interestAmount: rounded((balance * rateOf(account)) / 1200, account.currencyCode),
          },
        ]
      : [];
  });

const listOf = (account: Account, query: URLSearchParams) => ({
  termDepositInterestListResponseDTO: { accountInterests: interestOf(account, query) },
});

/**
 * Builds the routes for one type of account: a single account, and all of the user's. `single` is
 * the last part of the first path, as it differs between types. Deposits are also filtered by the
 * `module` parameters, which can be repeated; without one, no deposit is listed.
 */
const family = (path: string, type: Account["type"], single: string) => [
  get(`accounts/${path}/{accountId}/${single}`, ({ user, accountId, query }) => listOf(accountOf(user, accountId as string, type), query)),
  get(`accounts/${path}/paidInterest`, ({ user, query }) => ({
    termDepositInterestResponseDTOs: accountsOf(user, type)
      .filter(({ module }) => type !== "TRD" || query.getAll("module").includes(module))
      .map((account) => listOf(account, query)),
  })),
];

const loanOf = (user: User, query: URLSearchParams): Loan => accountOf(user, query.get("loanAcctNo") ?? "", "LON");

/** Of the instalments to come or paid in so many months: what is interest, and what pays the loan off. */
function instalments(loan: Loan, months: number) {
  // Uses today's balance for all months, without counting down as the loan is paid off. A balance
  // of 600,000 at 10 percent for 3 months gives 15,000.
  const interest = (Math.abs(loan.currentBalance.amount) * loan.interestRate * months) / 1200;
  // The loan's first credit in the ledger stands for every instalment; without one, the amount is
  // 0.
  const paid = ledger.find(({ key, transactionType }) => key.accountId === loan.id.value && transactionType === "C")?.amount.amount ?? 0;
  // Three instalments of 20,000 less 15,000 interest leave 45,000 of principal. It can't go below
  // 0, even if the interest is higher than what was paid.
  return { interest: rounded(interest), principal: rounded(Math.max(0, paid * months - interest)) };
}

const loanFacts = (loan: Loan) => ({
  loanAcctNo: loan.id.displayValue,
  loanProduct: loan.productDTO.name,
  borrowerName: loan.partyName,
});

export default [
  ...family("demandDeposit", "CSA", "interest"),
  ...family("loan", "LON", "paidInterest"),
  ...family("deposit", "TRD", "paidInterest"),

  get("accounts/balanceCertificates", ({ user, query }) => {
    // The query counts months from 1 but `Date.UTC` from 0, so this is day 0 of the following
    // month: 2024 and 2 give 2024-02-29.
    const end = new Date(Date.UTC(Number(query.get("year")), Number(query.get("month")), 0)).toISOString().slice(0, 10);
    return {
      accountBalances: accountsOf(user)
        .filter((account) => balanceOn(account, end))
        .map((account) => ({
          accountId: account.id,
          productName: account.productDTO.name,
          balance: rounded(balanceOn(account, end), account.currencyCode),
        })),
    };
  }),

  get("cz/v1/certificate/balancecertificate", ({ user, query }) => {
    const account = accountOf(user, query.get("casaAccountNo") ?? "", "CSA");
    // Compared as text and returned as it came, so it must have the form YYYY-MM-DD. If it's
    // missing, the balance is 0.
    const asOnDate = query.get("asOnDate") ?? "";
    const { id, branchName, branchAddress } = one(branches, account.branchCode);
    return {
      casaAccountNo: account.id.displayValue,
      customerFullName: account.partyName,
      branchCode: id,
      branchName,
      country: branchAddress.postalAddress.country,
      zip: branchAddress.postalAddress.zipCode,
      asOnDate,
      balance: rounded(balanceOn(account, asOnDate), account.currencyCode),
    };
  }),

  get("cz/v1/certificate/actualinterest", ({ user, query }) => {
    const loan = loanOf(user, query);
    const [fromDate, toDate] = periodOf(query);
    const { interest, principal } = instalments(loan, monthEnds(fromDate, toDate).length);
    return { ...loanFacts(loan), fromDate, toDate, interestCollected: interest, principalCollected: principal };
  }),

  get("cz/v1/certificate/provisionalinterest", ({ user, query }) => {
    const loan = loanOf(user, query);
    const { id: code, branchName: name, branchAddress } = one(branches, loan.branchCode);
    const today = new Date();
    // The financial year ends on 31 March. In February 2026 that is 2026-03-31, and from April
    // 2026 it is 2027-03-31.
    const year = today.getUTCFullYear() + (today.getUTCMonth() < 3 ? 0 : 1);
    const asOnDate = today.toISOString().slice(0, 10);
    const toDate = `${year}-03-31`;
    // Counts the current month in full: 12 months on 1 April, 2 in February.
    const { interest, principal } = instalments(loan, monthEnds(asOnDate, toDate).length);
    const { line1, city, zipCode } = user.party.addresses[0]!.postalAddress;
    return {
      ...loanFacts(loan),
      borrowerAddress: [line1, `${zipCode} ${city}`],
      branch: { code, name, city: branchAddress.postalAddress.city },
      frmDate: asOnDate,
      toDate,
      asOnDate,
      loanAmount: loan.principalAmount,
      loanOutstanding: loan.outstandingAmount,
      rateOfInterest: loan.interestRate,
      interestPayable: interest,
      principalPayable: principal,
    };
  }),
];
