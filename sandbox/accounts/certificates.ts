/*
 * Answers requests for certificates of interest, deducted tax, balances and loan payments, either
 * as a paper or, if asPaper says no, as plain data. Booked interest and balances come from the
 * ledger, a deposit's accruing interest from earned, and future loan payments from the loan's
 * schedule. Most of the interest answers build on interestOf; the tax certificate and inquiry
 * reach it through vouchersOf, which converts to rupees and adds the tax. Days are handled as
 * YYYY-MM-DD text, so comparing them as strings also compares them in time.
 */
import { totalIn } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { type Account, accountOf, accountsOf, type Deposit, type Loan } from "../data/accounts";
import { branches } from "../data/branches";
import { asPaper, paperFor, passwordOf, periodWritten, tableOf } from "../data/customer-papers";
import { daysBetween, financialYearOf, monthEnds } from "../data/dates";
import { rateOf } from "../data/forex";
import { ledger } from "../data/ledger";
import { hasBankLayer } from "../data/market";
import { numberOf } from "../data/parties";
import { exemptionIn, taxOn } from "../data/tax-exemptions";
import type { User } from "../data/users";
import { earned } from "../deposits/data/deposits";
import { paidOf, scheduleOf } from "../loans/data/loans";
import { now, today } from "../server/clock";
import type { Paper } from "../server/paper";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get } from "../server/resource";
import { dayWritten, written } from "../server/sheet";

/**
 * Rounds to two decimals, so 83.456 becomes 83.46. Leaving out the currency labels the amount as
 * rupees, which is right only for amounts already converted.
 */
const rounded = (amount: number, currency = "INR"): Amount => ({ amount: Math.round(amount * 100) / 100, currency });

/**
 * Takes the running balance of the account's last entry on or before the day, which relies on the
 * ledger running from oldest to newest. Cutting off the time makes entries from any hour of that
 * day count. Without an entry the result is 0, the same as for an emptied account.
 */
const balanceOn = (account: Account, day: string) =>
  ledger.findLast(({ key, date }) => key.accountId === account.id.value && date.slice(0, 10) <= day)?.runningBalance.amount ?? 0;

/** The first and last day of the requested period. Refused if they aren't valid. */
function periodOf(query: URLSearchParams): [fromDate: string, toDate: string] {
  // A missing parameter becomes an empty text and so an invalid date, which is refused like a
  // reversed period; a single day is allowed. The check has to come before toISOString, which
  // throws a RangeError on an invalid date.
  const days = ["fromDate", "toDate"].map((name) => new Date(query.get(name) ?? ""));
  if (days.some((day) => Number.isNaN(day.getTime())) || days[0]! > days[1]!) refuse("PERN_CRT_0001", "This period isn't valid.");
  return days.map((day) => day.toISOString().slice(0, 10)) as [string, string];
}

/**
 * Serves deposits, current and savings accounts and loans alike. Only the exact description
 * counts, and both end days are included.
 */
const interestEntries = ({ id }: Account, fromDate: string, toDate: string) =>
  ledger.filter(
    ({ key, description, date }) =>
      key.accountId === id.value && description === "Interest" && date.slice(0, 10) >= fromDate && date.slice(0, 10) <= toDate,
  );

/** The interest that was booked on an account in a period and, for an active deposit, what it earned month by month. */
function interestOf(account: Account, query: URLSearchParams) {
  const [fromDate, toDate] = periodOf(query);
  const booked = interestEntries(account, fromDate, toDate).map(({ date, amount }) => ({ date: date.slice(0, 10), amount: amount.amount }));
  // Other accounts get no month ends, so the cast to Deposit below is reached for deposits only.
  const ends = account.type === "TRD" && account.status === "ACTIVE" ? monthEnds(fromDate, toDate) : [];
  // Each step starts where the one before ended, and the first at fromDate, so the months join
  // without a gap and add up to the interest of the whole period.
  const accrued = ends.map((date, at) => ({ date, amount: earned(account as Deposit, ends[at - 1] ?? fromDate, date) }));
  return [...booked, ...accrued]
    .filter(({ amount }) => amount > 0)
    .map(({ date, amount }) => ({
      accountId: { displayValue: account.id.displayValue },
      productName: account.productDTO.name,
      date,
      interestAmount: rounded(amount, account.currencyCode),
    }));
}

const listOf = (account: Account, query: URLSearchParams) => ({
  termDepositInterestListResponseDTO: { accountInterests: interestOf(account, query) },
});

/** A certificate of the interest that the bank has paid on accounts, or that the customer has paid on loans. */
function interestPaper(user: User, accounts: readonly Account[], query: URLSearchParams): Promise<Response> {
  const interests = accounts.flatMap((account) => interestOf(account, query).map((one) => ({ ...one, number: account.id.value })));
  // A sum makes sense in one currency only. With rupee and dollar accounts together the set has
  // two members, and without interest none; in both cases the paper gets no total.
  const currencies = new Set(interests.map(({ interestAmount }) => interestAmount.currency));
  const all = interests.reduce((sum, { interestAmount }) => sum + interestAmount.amount, 0);
  return paperFor(user, {
    title: "Interest Certificate",
    password: passwordOf(user),
    facts: [
      ["Period", periodWritten(...periodOf(query))],
      ["Interest", currencies.size === 1 ? written(rounded(all, [...currencies][0])) : undefined],
    ],
    table: tableOf(
      ["Account", "Product", "Date", "Interest"],
      interests.map(({ number, productName, date, interestAmount }) => [number, productName, dayWritten(date), interestAmount]),
      "No interest in this period",
    ),
  });
}

/**
 * Makes two routes for one type of account: the first answers for a single account, the second for
 * all of the user's accounts of that type.
 */
const family = (path: string, type: Account["type"], single: string) => [
  get(`accounts/${path}/{accountId}/${single}`, ({ user, accountId, query }) => {
    const account = accountOf(user, accountId as string, type);
    return asPaper(query) ? interestPaper(user, [account], query) : listOf(account, query);
  }),
  get(`accounts/${path}/paidInterest`, ({ user, query }) => {
    // Deposits are listed only for the modules named in the query, which may repeat the parameter.
    // A deposit request that names none gets an empty list.
    const accounts = accountsOf(user, type).filter(({ module }) => type !== "TRD" || query.getAll("module").includes(module));
    if (asPaper(query)) return interestPaper(user, accounts, query);
    return { termDepositInterestResponseDTOs: accounts.map((account) => listOf(account, query)) };
  }),
];

const loanOf = (user: User, query: URLSearchParams): Loan => accountOf(user, query.get("loanAcctNo") ?? "", "LON");

const sumOfAll = (amounts: readonly Amount[], { currencyCode }: Loan) => totalIn(currencyCode, amounts);

/** The interest and principal that the customer has paid on a loan in a period. */
function collected(loan: Loan, fromDate: string, toDate: string) {
  const interest = sumOfAll(
    interestEntries(loan, fromDate, toDate).map(({ amount }) => amount),
    loan,
  );
  // Whatever was paid beyond the interest counts as principal: 30,000 paid with 8,000 interest
  // leaves 22,000. If interest was booked but nothing was paid in the period, the difference is
  // negative and the principal is held at 0.
  const paid = paidOf(loan).filter(({ date }) => date.slice(0, 10) >= fromDate && date.slice(0, 10) <= toDate);
  const whole = sumOfAll(
    paid.map(({ amount }) => amount),
    loan,
  );
  return { interest, principal: { ...whole, amount: Math.max(0, rounded(whole.amount - interest.amount).amount) } };
}

/** The interest and principal to be paid on a loan in a period. */
function payable(loan: Loan, fromDate: string, toDate: string) {
  // Settled instalments are left out. The due date is compared whole, so it has to be a bare day:
  // with a time attached, an instalment due on toDate would sort after it and be lost.
  const due = scheduleOf(loan).items.filter(({ dueDate, unpaid }) => unpaid.amount > 0 && dueDate >= fromDate && dueDate <= toDate);
  const total = (part: "interest" | "principal") =>
    sumOfAll(
      due.map((item) => item[part]),
      loan,
    );
  // The rate is a percentage per year of 365 days, hence the division by 36,500. An outstanding
  // 1,000,000 at 9% bears 18,000 in 73 days.
  const days = daysBetween(fromDate, toDate);
  // If no instalment is due, the outstanding amount bears interest during the whole period.
  const borne = rounded((loan.outstandingAmount.amount * loan.interestRate * days) / 36_500, loan.currencyCode);
  return { interest: due.length ? total("interest") : borne, principal: total("principal") };
}

const loanFacts = (loan: Loan) => ({
  loanAcctNo: loan.id.displayValue,
  loanProduct: loan.productDTO.name,
  borrowerName: loan.partyName,
});

const loanPaper = (user: User, loan: Loan, title: string, facts: Paper["facts"]) =>
  paperFor(user, { title, facts: [["Loan", `${loan.productDTO.name} ${loan.id.value}`], ...facts] });

/**
 * Sorting picks the earlier of the year's last day and today. On 2027-01-20, 2026 gives 2026-04-01
 * to 2027-01-20, while 2025 runs to 2026-03-31. A year that hasn't begun ends before it starts,
 * which periodOf refuses as soon as there is a deposit to look at.
 */
const yearFrom = (from: number): [fromDate: string, toDate: string] => {
  const [last] = [`${from + 1}-03-31`, today()].sort();
  return [`${from}-04-01`, last!];
};

/**
 * The interest that the customer's deposits earned in a financial year, month by month, with the tax on it. All amounts are converted to
 * rupees.
 */
function vouchersOf(user: User, from: number) {
  const [fromDate, toDate] = yearFrom(from);
  const query = new URLSearchParams({ fromDate, toDate });
  const exempt = !!exemptionIn(user.party.id.value, from);
  return accountsOf(user, "TRD").flatMap((account) =>
    interestOf(account, query).map(({ date, interestAmount }) => {
      // The amount was rounded in the deposit's currency and is rounded again in rupees before
      // it's taxed: 10 dollars at 83.2 become 832. The rate depends on the currency alone, so all
      // months of a deposit use the same one. Rupee deposits pass through here too and need a rate
      // as well.
      const { amount } = rounded(interestAmount.amount * rateOf(account.currencyCode).buyRate);
      return { account, date, amount, ...taxOn(amount, exempt) };
    }),
  );
}

type Vouchers = ReturnType<typeof vouchersOf>;
/**
 * Adds first and rounds once. Three taxes of 0.004 give 0.01 here, though each voucher shows 0, so
 * a sum may differ slightly from its rounded vouchers.
 */
const total = (vouchers: Vouchers, part: "amount" | "tds" | "eduCess" | "total") =>
  rounded(vouchers.reduce((sum, voucher) => sum + voucher[part], 0));
const sumsOf = (vouchers: Vouchers) => ({
  amountPaid: total(vouchers, "amount"),
  tds: total(vouchers, "tds"),
  eduCess: total(vouchers, "eduCess"),
  taxPaid: total(vouchers, "total"),
});

/**
 * Interest on a principal by plan, with the rate in percent per year. MATURITY compounds every
 * three months: 100,000 at 7.1% for 12 months earns 7,291.28. QUARTERLY is simple interest and
 * earns 7,100.
 */
const plans: Record<string, (principal: number, rate: number, months: number) => number> = {
  MATURITY: (principal, rate, months) => principal * (1 + rate / 400) ** (months / 3) - principal,
  QUARTERLY: (principal, rate, months) => (principal * rate * months) / 1200,
};

export default [
  get("cz/v1/certificate/tds?fromYear={fromYear}", ({ user, fromYear, query }) => {
    const vouchers = vouchersOf(user, Number(fromYear));
    if (asPaper(query))
      return paperFor(user, {
        title: "Certificate of Tax Deducted at Source",
        name: `Tax Certificate ${fromYear}-${Number(fromYear) + 1}`,
        password: hasBankLayer() ? undefined : passwordOf(user), // the bank's own page doesn't mention a password
        facts: [
          ["Financial year", `${fromYear}-${Number(fromYear) + 1}`],
          ["Interest", written(total(vouchers, "amount"))],
          ["Tax deducted", written(total(vouchers, "total"))],
        ],
        table: tableOf(
          ["Deposit", "Date", "Interest", "Tax", "Education cess"],
          vouchers.map(({ account, date, amount, tds, eduCess }) => [
            account.id.value,
            dayWritten(date),
            rounded(amount),
            rounded(tds),
            rounded(eduCess),
          ]),
          "No interest in this year",
        ),
      });
    const codes = [...new Set(vouchers.map(({ account }) => account.branchCode))];
    return {
      customerId: user.party.id.displayValue,
      customerName: user.party.personalDetails.fullName,
      branches: codes.map((branchCode) => {
        const own = vouchers.filter(({ account }) => account.branchCode === branchCode);
        // Voucher numbers are positions within the branch, so they start again at 001 for the next
        // branch and shift if an earlier voucher appears. In the map below, total is the voucher's
        // own tax and hides the function of that name.
        return {
          branchCode,
          branchName: findOrRefuse(branches, branchCode).branchName,
          sums: sumsOf(own),
          vouchers: own.map(({ account, date, amount, tds, eduCess, total }, at) => ({
            tdAccountNo: account.id.displayValue,
            depositNo: "1",
            voucherId: `V${fromYear}${branchCode}${String(at + 1).padStart(3, "0")}`,
            amountPaid: rounded(amount),
            dateOfPayment: date,
            tds: rounded(tds),
            eduCess: rounded(eduCess),
            totalTaxDeposited: rounded(total),
            taxDepositedDate: date,
          })),
        };
      }),
      sums: sumsOf(vouchers),
    };
  }),
  get("cz/v1/tdsInquiry?year={year}", ({ user, year }) => {
    const vouchers = vouchersOf(user, financialYearOf(today()) - (year === "PREVIOUS" ? 1 : 0));
    return {
      totalTaxDeducted: total(vouchers, "total"),
      totalTaxableIntEarned: total(vouchers, "amount"),
      accounts: [...new Set(vouchers.map(({ account }) => account))].map((account) => {
        // Comparing objects works because all vouchers of an account carry the very object that
        // accountsOf returned for this request. Deposits without interest have no voucher and so
        // don't appear.
        const own = vouchers.filter((voucher) => voucher.account === account);
        return {
          accountId: account.id,
          branchName: findOrRefuse(branches, account.branchCode).branchName,
          interestEarned: total(own, "amount"),
          taxDeducted: total(own, "total"),
        };
      }),
    };
  }),
  get("cz/v1/tdsInquiry/calculation?amount={amount}&months={months}&plan={plan}", ({ amount, months, plan }) => {
    const [principal, term] = [Number(amount), Number(months)];
    // The limits belong to the longer term: 12 months already get 7.1, and 36 get 6.8.
    const rate = term < 12 ? 5.5 : term < 36 ? 7.1 : 6.8;
    const interest = (plans[plan] ?? refuse("PERN_CRT_0002", "There is no such plan."))(principal, rate, term);
    // Only MATURITY adds the interest to the principal at the end; for QUARTERLY the maturity
    // amount is the principal alone.
    return {
      prodCode: "TD01",
      prodName: "Term Deposit",
      interestRate: rate,
      termMonths: term,
      principalAmt: rounded(principal),
      maturityAmt: rounded(principal + (plan === "MATURITY" ? interest : 0)),
      interestAmt: rounded(interest),
    };
  }),
  ...family("demandDeposit", "CSA", "interest"),
  ...family("loan", "LON", "paidInterest"),
  ...family("deposit", "TRD", "paidInterest"),

  get("accounts/balanceCertificates", ({ user, query }) => {
    // The query counts months from 1 and Date.UTC from 0, so the number points to the following
    // month, whose day 0 is the last day of the month asked for. Year 2027 and month 2 give
    // 2027-02-28.
    const end = new Date(Date.UTC(Number(query.get("year")), Number(query.get("month")), 0)).toISOString().slice(0, 10);
    const accountBalances = accountsOf(user)
      .filter((account) => balanceOn(account, end))
      .map((account) => ({
        accountId: account.id,
        productName: account.productDTO.name,
        balance: rounded(balanceOn(account, end), account.currencyCode),
      }));
    if (!asPaper(query)) return { accountBalances };
    return paperFor(user, {
      title: "Balance Certificate",
      facts: [["Balances on", dayWritten(end)]],
      table: tableOf(
        ["Account", "Product", "Balance"],
        accountBalances.map(({ accountId, productName, balance }) => [accountId.value, productName, balance]),
        "No accounts on that day",
      ),
    });
  }),

  get("cz/v1/certificate/balancecertificate", ({ user, query }) => {
    const account = accountOf(user, query.get("casaAccountNo") ?? "", "CSA");
    // Used as it was sent, so it must be written YYYY-MM-DD to compare properly with the ledger's
    // days.
    const asOnDate = query.get("asOnDate") ?? "";
    const { id, branchName, branchAddress } = findOrRefuse(branches, account.branchCode);
    const balance = rounded(balanceOn(account, asOnDate), account.currencyCode);
    if (asPaper(query))
      return paperFor(user, {
        title: "Balance Certificate",
        name: `Balance Certificate ${asOnDate}`,
        main: [written(balance), `on ${dayWritten(asOnDate)}`],
        facts: [
          ["Account", `${account.productDTO.name} ${numberOf(account.id)}`],
          ["Branch", branchName],
        ],
      });
    return {
      casaAccountNo: account.id.displayValue,
      customerFullName: account.partyName,
      branchCode: id,
      branchName,
      country: branchAddress.postalAddress.country,
      zip: branchAddress.postalAddress.zipCode,
      asOnDate,
      balance,
    };
  }),

  get("cz/v1/certificate/actualinterest", ({ user, query }) => {
    const loan = loanOf(user, query);
    const [fromDate, toDate] = periodOf(query);
    const { interest, principal } = collected(loan, fromDate, toDate);
    if (asPaper(query))
      return loanPaper(user, loan, "Certificate of Interest Paid", [
        ["Period", periodWritten(fromDate, toDate)],
        ["Interest paid", written(interest)],
        ["Principal paid", written(principal)],
      ]);
    return { ...loanFacts(loan), fromDate, toDate, interestCollected: interest, principalCollected: principal };
  }),

  get("cz/v1/certificate/provisionalinterest", ({ user, query }) => {
    const loan = loanOf(user, query);
    const { id: code, branchName: name, branchAddress } = findOrRefuse(branches, loan.branchCode);
    const today = now();
    // The financial year ends on 31 March: January to March belong to the one ending this year,
    // later months to the next. Both 2026-04-01 and 2027-01-20 lead to 2027-03-31. The local today
    // hides the imported function.
    const year = today.getUTCFullYear() + (today.getUTCMonth() < 3 ? 0 : 1);
    const asOnDate = today.toISOString().slice(0, 10);
    const toDate = `${year}-03-31`;
    const { interest, principal } = payable(loan, asOnDate, toDate);
    if (asPaper(query))
      return loanPaper(user, loan, "Provisional Interest Certificate", [
        ["Branch", name],
        ["Outstanding", written(loan.outstandingAmount)],
        ["Rate of interest", `${loan.interestRate}%`],
        ["Period", periodWritten(asOnDate, toDate)],
        ["Interest to pay", written(interest)],
        ["Principal to pay", written(principal)],
      ]);
    // Needs at least one address on the party. It's read after the paper was returned, so only the
    // plain answer depends on it.
    const { line1, line2, city, zipCode } = user.party.addresses[0]!.postalAddress;
    return {
      ...loanFacts(loan),
      borrowerAddress: [line1, line2, `${city} ${zipCode}`].filter(Boolean),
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
