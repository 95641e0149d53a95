/*
 * Serves a user's loans: their details, schedule, disbursements and repayments, besides
 * applications for new loans and the lists for a callback request. Routes that deal with one loan
 * find it through accountOf with the signed-in user and the type LON. Both repayment routes end in
 * repay, which moves the money, books it on the loan and may close it. Applications for loans on
 * jewellery are kept in a stored list, which the status route filters by user name; the Shishu
 * route only checks its input and answers with a number.
 */
import { agriculturalInList } from "../accounts/data/account-lists";
import { accountOf, accountsOf, type Loan } from "../data/accounts";
import { branches } from "../data/branches";
import { asPaper, paperFor, tableOf } from "../data/customer-papers";
import { book, pay } from "../data/ledger";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { asks, get, own, post, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { dayWritten, written } from "../server/sheet";
import { stored } from "../server/state";
import "./data/instalments";
import { entriesOf, inLoan, scheduleOf } from "./data/loans";

/** The total of instalments that are overdue. */
const arrearsOf = (loan: Loan) =>
  scheduleOf(loan)
    .items.filter(({ dueDate }) => dueDate < today())
    .reduce((sum, { unpaid }) => sum + unpaid.amount, 0);

/**
 * Both refusals come before any money moves, so a refused repayment leaves the paying account and
 * the loan as they were. With 5,000 outstanding, 5,000 is accepted and 5,001 is refused.
 */
function repay(user: User, loan: Loan, payer: string, amount: number, description: string): void {
  // A secured loan can't be repaid here even in part, because its deposit has to be released along
  // with it.
  if (loan.securedBy) refuse("PERN_LON_0002", "To repay this loan, close it. This also releases the deposit that secures it.");
  if (amount > loan.outstandingAmount.amount) refuse("PERN_LON_0001", "This is more than the amount left to pay.");
  // The payer must be one of the user's own CSA accounts. The money leaves it before the loan is
  // credited, so a payment that is refused never reaches the loan.
  pay(accountOf(user, payer, "CSA"), inLoan(loan)(amount), description);
  book(loan, amount, "Repayment");
  // This has to follow the booking, as it reads what is outstanding afterwards. Repaying exactly
  // the rest closes the loan, and the list of agricultural loans then leaves it out, since that
  // takes active ones only.
  if (loan.outstandingAmount.amount <= 0) loan.status = "CLOSED";
}

/** Customers' applications for loans on jewellery. */
const applications = stored(() => [
  { userName: "retail", urn: "GL-2207", lnType: "2", lnSubType: "1" },
  { userName: "retail", urn: "KCC-4121", lnType: "1", lnSubType: "1" },
]);

/**
 * Both repayment routes take this body. The first finds the loan by the id in its address, the
 * second by loanAccountId.
 */
const repayment = { loanAccountId: "id", casaAcctNo: "id", amt: "number" } as const;

export default [
  get("accounts/loan/{accountId}", ({ user, accountId }) => {
    const loan = accountOf(user, accountId, "LON");
    // The arrears are worked out for each answer and added to a copy, so the loan itself never
    // holds a figure that gets old. An instalment due today doesn't count yet, and one that is
    // partly paid counts with its unpaid rest: 500 due yesterday with 200 unpaid adds 200.
    return { loanAccountDetails: { ...loan, installmentArrears: inLoan(loan)(arrearsOf(loan)) } };
  }),
  get("accounts/loan/{accountId}/schedule", ({ user, accountId, query }) => {
    const loan = accountOf(user, accountId, "LON");
    const schedule = scheduleOf(loan);
    // The same address gives the plain schedule or a printable paper, depending on the query.
    if (!asPaper(query)) return schedule;
    return paperFor(user, {
      title: "Repayment Schedule",
      name: `Repayment Schedule ${loan.id.value}`,
      facts: [
        ["Loan", `${loan.productDTO.name} ${loan.id.value}`],
        ["Amount", written(schedule.sanctionedAmount)],
        ["Outstanding", written(schedule.outstanding)],
      ],
      table: tableOf(
        ["No.", "Due on", "Principal", "Interest", "Installment", "Unpaid"],
        schedule.items.map(({ number, dueDate, principal, interest, installment, unpaid }) => [
          `${number}`,
          dayWritten(dueDate),
          principal,
          interest,
          installment,
          unpaid,
        ]),
        "No installments",
      ),
    });
  }),
  get("accounts/loan/{accountId}/disbursements", ({ user, accountId }) => {
    const loan = accountOf(user, accountId, "LON");
    // Disbursements are recognised by the exact description of their entries. An entry booked
    // under another wording would be missing from the list and from the total below.
    const items = entriesOf(loan)
      .filter(({ description }) => description === "Disbursement")
      .map(({ date, amount }) => ({ date, amount }));
    // The sanctioned amount is the whole principal, while the disbursed amount adds up the entries
    // found. Payments of 300,000 and 200,000 on a loan of 900,000 give 500,000 disbursed; without
    // entries it is 0.
    return {
      sanctionedAmount: loan.principalAmount,
      disbursedAmount: inLoan(loan)(items.reduce((sum, { amount }) => sum + amount.amount, 0)),
      items,
    };
  }),
  task(
    "LN_F_LRP",
    "Loan Repayment",
    [
      post("accounts/loan/{accountId}/repayments", repayment, ({ user, accountId, body: { casaAcctNo, amt } }) =>
        repay(user, accountOf(user, accountId, "LON"), casaAcctNo.value, amt, "Loan repayment"),
      ),
      post("cz/v1/agriloan/repayment", repayment, ({ user, body: { loanAccountId, casaAcctNo, amt } }) =>
        repay(user, accountOf(user, loanAccountId.value, "LON"), casaAcctNo.value, amt, "Agricultural loan repayment"),
      ),
    ],
    {
      // The loan comes from the body here, since one function serves both routes and the second
      // has no account in its address.
      lists: ({ user, body: { loanAccountId, casaAcctNo, amt } }) => ({
        amount: inLoan(accountOf(user, loanAccountId.value, "LON"))(amt),
        accountId: casaAcctNo,
        creditAccountId: loanAccountId,
      }),
    },
  ),
  /** In the sandbox, vehicle loans stand in for agricultural loans. */
  get("cz/v1/agriloan/getloans", ({ user }) => ({
    accounts: accountsOf(user, "LON")
      .filter(({ productDTO, status }) => productDTO.name === "Vehicle Loan" && status === "ACTIVE")
      .map(agriculturalInList),
  })),
  asks(
    post("cz/v1/ApplyForGoldLoan/CustomerApplicationStatus", { custId: "text", "uRN?": "text", "mobile?": "text" }, ({ user }) => ({
      appln_status_list: applications.filter(({ userName }) => userName === user.userName).map(({ userName: _, ...rest }) => rest),
    })),
  ),
  own([
    post(
      "cz/v1/ApplyForGoldLoan/CustomerApplication",
      { lnType: oneOf("1"), lnSubType: oneOf("1"), amount: "amount", purpose: "text", branchCode: "text" },
      ({ user, body: { lnType, lnSubType, branchCode } }) => {
        // The branch is checked first, so an unknown one leaves no application behind.
        findOrRefuse(branches, branchCode);
        const urn = `KCC-${digits(4)}`;
        // The user name ties the application to its applicant: the status route selects by it and
        // strips it from the answer. Amount and purpose are required but not kept.
        applications.push({ userName: user.userName, urn, lnType, lnSubType });
        return { urn };
      },
    ),
    post("cz/v1/mudraLoans/shishu", { amount: "amount", purpose: "text", branchCode: "text" }, ({ body: { amount, branchCode } }) => {
      findOrRefuse(branches, branchCode);
      // The limit itself is allowed: 50,000 passes and 50,001 is refused.
      if (amount.amount > 50_000) refuse("PERN_LON_0003", "A Shishu loan is one of up to 50,000 rupees.");
      return { urn: `PMMY-${digits(6)}` };
    }),
  ]),
  enumeration("callback/LOAN/product", { HOME: "Home Loan", VEHICLE: "Vehicle Loan", GOLD: "Gold Loan" }),
  enumeration("callback/INSURANCE/product", { LIFE: "Life Insurance", HEALTH: "Health Insurance" }),
  enumeration("callback/SCSS/product", { PENSION: "Pension Scheme", ACCIDENT: "Accident Insurance Scheme" }),
  enumeration("callback/slot", { "10": "10:00 - 12:00", "12": "12:00 - 14:00", "15": "15:00 - 17:00" }),
  post(
    "cz/v1/callback",
    {
      subject: "text",
      product: "text",
      "amount?": "number",
      date: "date",
      timeSlot: "text",
      branchCode: "text",
    },
    () => {},
  ),
];
