/*
 * Lends against term deposits: quotes the terms, checks a request, opens and closes the loan, and
 * shows blocked amounts. Opening a loan blocks its amount on the deposit, and that block refuses a
 * second loan and holds back the payout at maturity. Closing collects the principal with simple
 * interest, lifts the block and then settles a deposit that matured in the meantime. The loan's
 * securedBy keeps the deposit's id, which closing and the lien details use to match the two.
 */
import { rounded, sumOf } from "@/base-models/money";
import { loanInList } from "../accounts/data/account-lists";
import { accountOf, accounts, accountsOf, type Deposit, type Loan, loan } from "../data/accounts";
import { book, newNumber, openAccount, pay } from "../data/ledger";
import { numberOf } from "../data/parties";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { enumeration, properties } from "../server/lookup";
import { newReference } from "../server/reference";
import { refuse, say } from "../server/refusal";
import { alsoBelow, get, type Lists, post, task } from "../server/resource";
import type { Shaped } from "../server/shape";
import { accruedOn } from "./data/deposit-details";
import { interestOn } from "./data/deposit-interest";
import { money, runningDeposit } from "./data/deposits";
import { end } from "./data/maturities";

const product = { productId: "LD01", name: "Loan on Deposit", description: "Loan on Deposit" };

/** How much of a deposit the bank lends, and how much it adds to the deposit's interest rate, both in percent. */
const lendable = 90;
const margin = 1;

const lent = () => ({ result: "SUCCESSFUL", referenceNumber: newReference(16), message: { code: "0", type: "INFO" } });

/** Blocks this amount of a deposit. 0 releases the deposit. */
function hold(deposit: Deposit, amount: number): void {
  // The new amount replaces the old block and isn't added to it. The available balance is worked
  // out afresh from the current balance, so both fields have to change together.
  deposit.holdAmount = money(amount, deposit.currencyCode);
  deposit.availableBalance = money(deposit.currentBalance.amount - amount, deposit.currencyCode);
}

function termsOf(deposit: Deposit) {
  // Takes the date apart as text, without a Date object, so no time zone can shift the day. The
  // parts are put together again below in two different formats.
  const [year, month, day] = deposit.maturityDate.slice(0, 10).split("-");
  return {
    tdDepositNo: deposit.depositNumber,
    depositAmt: deposit.currentPrincipalAmount,
    accrualAmt: accruedOn(deposit),
    rateOfInterest: deposit.interestRate,
    ldVariant: margin,
    intVar: "0.25",
    lendableMarginPercentage: lendable,
    lnMaxTenure: `${day}-${month}-${year}`,
    maturityDt: `${year}-${month}-${day} 00:00:00`,
    tenureinMonths: deposit.tenure.years * 12 + deposit.tenure.months,
    repaymentType: "At maturity",
    maturityInsFlg: deposit.rollOverType === "A" ? "Y" : "N",
  };
}

/**
 * The body for both the policy check and the opening. The rate and principal that count are read
 * from the deposit itself, so the values sent here for them have no effect on the loan.
 */
const request = {
  tdAccount: "text",
  loanAmount: "amount",
  casaAccount: "text",
  tdDepositNo: "text",
  rateOfInterest: "number",
  depositAmt: "amount",
  casaProductCode: "text",
  "tdproductCode?": "text",
  tenureMonths: "number",
} as const;

/** Why the bank doesn't lend on a deposit. Undefined if it does. */
function refusalOf({ holdAmount, holdingPattern }: Deposit) {
  // Any blocked amount rules out another loan, however small it is, so a deposit secures one loan
  // at a time.
  if (holdAmount.amount) return { code: "PERN_LD_0001", detail: "This deposit already secures a loan." };
  if (holdingPattern === "JOINT") return { code: "PERN_LD_0002", detail: "There is no loan on a joint deposit." };
}

/** Finds the deposit that is to secure a loan. Refused if the bank doesn't lend on it, or doesn't lend this much. */
function secured({ user, body }: { user: User; body: Shaped<typeof request> }): Deposit {
  const deposit = runningDeposit(user, body.tdAccount);
  const refusal = refusalOf(deposit);
  if (refusal) refuse(refusal.code, refusal.detail);
  // A principal of 100,000 allows a loan of up to 90,000. Exactly that much is still accepted,
  // while zero and negative amounts are refused.
  const most = rounded((deposit.currentPrincipalAmount.amount * lendable) / 100, deposit.currencyCode);
  if (Number(body.loanAmount.amount) <= 0 || Number(body.loanAmount.amount) > most)
    refuse("PERN_LD_0003", say`You can borrow up to ${most} against this deposit.`);
  return deposit;
}

const loansOnDeposits = (user: User) =>
  accountsOf(user, "LON").filter(({ productDTO, status }) => productDTO.productId === product.productId && status === "ACTIVE");

function runningLoan(user: User, number: string): Loan {
  // Closed loans are filtered out before the search, so a loan that has been repaid is refused
  // here and can't be closed twice.
  return loansOnDeposits(user).find(({ id }) => id.value === number) ?? refuse("PERN_LD_0004", "This isn't an open loan on a deposit.");
}

/** The amount of a loan, with the interest up to today. */
function owed({ principalAmount, openingDate, interestRate, currencyCode }: Loan): number {
  // Simple interest on the whole principal since the opening day: 90,000 at 8.25 percent owes
  // 97,425 after exactly a year.
  const { amount } = principalAmount;
  return sumOf([amount, interestOn({ amount, since: openingDate }, interestRate, today(), false)], currencyCode);
}

/**
 * Searches all accounts by the id that was stored when the loan was opened. The cast relies on
 * that deposit still being in the list.
 */
const depositOf = ({ securedBy }: Loan) => accounts.find(({ id }) => id.value === securedBy) as Deposit;

/** Blocked amounts on current and savings accounts. */
const holds = [
  {
    accountNumber: "100400008151",
    holdNum: "4471",
    holdType: "IPO",
    ipoHoldRefNum: "IPO0081519",
    ipoCode: "HARBOUR",
    holdAmount: money(15_000, "INR"),
    holdDesc: "Application for shares",
  },
];

const listsLoan: Lists = ({ user, body }) => ({
  amount: body.loanAmount,
  accountId: accountOf(user, body.tdAccount).id,
  creditAccountId: accountOf(user, body.casaAccount).id,
});

export default [
  properties("dayoneconfig", { CZ_DEPOSIT_LOAN_PROD_CODE: product.productId }),
  enumeration("depositLoanPurpose", { "01": "Personal", "02": "Education", "03": "Medical", "04": "Business" }),
  alsoBelow("cz/v1", [get("accounts/loan?taskCode=TD_F_CLDD", ({ user }) => ({ accounts: loansOnDeposits(user).map(loanInList) }))]),

  get("cz/v1/loandeposit/{accountId}/{tdDepositNo}", ({ user, accountId }) => {
    const deposit = runningDeposit(user, accountId);
    // The terms are returned even if the bank doesn't lend on the deposit. The reason then travels
    // in the message instead of ending the call.
    const refusal = refusalOf(deposit);
    return { ...termsOf(deposit), message: refusal ? { type: "ERROR", ...refusal } : { type: "INFO" } };
  }),
  post("cz/v1/loandeposit/ldpolicy", request, (call) => {
    // Runs the same checks as the opening, but opens and blocks nothing.
    secured(call);
    return { status: lent() };
  }),
  task(
    "TD_F_OLDD",
    "Open Loan on Deposit",
    post("cz/v1/loandeposit", request, (call) => {
      const { user, body } = call;
      // Checked again, because this call doesn't depend on an earlier policy check.
      const deposit = secured(call);
      const amount = rounded(Number(body.loanAmount.amount), deposit.currencyCode);
      // Looked up before anything is booked, so that a failure here leaves no half-opened loan.
      const credited = accountOf(user, body.casaAccount, "CSA");
      const months = termsOf(deposit).tenureinMonths;
      const account = loan(
        user.party,
        newNumber(deposit.branchCode, "LON"),
        product.name,
        0,
        months,
        deposit.interestRate + margin + 0.25,
        {
          productDTO: product,
          currencyCode: deposit.currencyCode,
          maturityDate: deposit.maturityDate,
          securedBy: deposit.id.value,
        },
      );
      // The debt is a negative booking on the loan. Interest makes it more negative, and the
      // repayment at closing brings it back up.
      openAccount(account, [-amount, "Disbursement"]);
      book(credited, amount, `${product.name} ${account.id.displayValue}`);
      // From here on, refusalOf turns down further loans, and end leaves the deposit as MATURED
      // instead of paying it out. The code "A" set next has no entry among the renewal rules, so
      // nothing is kept for a new term.
      hold(deposit, amount);
      deposit.rollOverType = "A"; // it isn't renewed while it is pledged
      return { ldAccount: { displayValue: account.id.displayValue }, status: lent() };
    }),
    { lists: listsLoan },
  ),
  get("cz/v1/loandeposit/closeaccount/{accountId}", ({ user, accountId }) => {
    const account = runningLoan(user, accountId);
    const deposit = depositOf(account);
    return {
      tdAccountNo: deposit.id,
      tdDepositNo: deposit.depositNumber,
      rateOfInterest: account.interestRate,
      outStandingLoanAmt: money(owed(account), account.currencyCode),
    };
  }),
  task(
    "TD_F_CLDD",
    "Close Loan on Deposit",
    post("cz/v1/loandeposit/closeaccount", { ldAccount: "text", casaAccount: "text" }, ({ user, body }) => {
      const account = runningLoan(user, body.ldAccount);
      // Worked out once, so that the payment, the interest and the repayment below agree.
      const amount = owed(account);
      // Collects the money first: if this throws, the loan stays open and the deposit stays
      // blocked.
      pay(accountOf(user, body.casaAccount, "CSA"), money(amount, account.currencyCode), `${product.name} ${account.id.displayValue}`);
      // A loan closed without any interest due gets no interest entry. Otherwise the difference is
      // negative, such as 90,000 - 97,425 = -7,425, and the repayment then cancels both principal
      // and interest.
      if (amount > account.principalAmount.amount)
        book(account, sumOf([account.principalAmount.amount, -amount], account.currencyCode), "Interest");
      book(account, amount, "Repayment");
      account.status = "CLOSED";
      const deposit = depositOf(account);
      // Has to come before end, which would leave a deposit that is still blocked as MATURED.
      hold(deposit, 0);
      // The daily run passes over deposits that aren't ACTIVE, so one that matured while pledged
      // is paid out from here.
      if (deposit.status === "MATURED") end(deposit);
      return { ldAccount: account.id, status: lent() };
    }),
    {
      lists: ({ user, body }) => {
        // The amount listed is the principal, without the interest that is collected on top.
        const { id, principalAmount } = runningLoan(user, body.ldAccount);
        return { amount: principalAmount, accountId: accountOf(user, body.casaAccount).id, creditAccountId: id };
      },
    },
  ),

  get("cz/v1/lien/inquiry", ({ user }) => ({
    tdLienDetails: accountsOf(user, "TRD")
      .filter(({ holdAmount }) => holdAmount.amount > 0)
      .map(({ id, depositNumber, holdAmount }) => ({ accountId: id, tdDeptNum: depositNumber, amount: holdAmount })),
    casaHoldDetails: accountsOf(user, "CSA").flatMap(({ id, openingDate }) =>
      holds
        .filter(({ accountNumber }) => accountNumber === id.value)
        .map((one) => ({ ...one, accountNumber: id.displayValue, txnDate: openingDate })),
    ),
  })),
  get("cz/v1/lien/details/{accountId}/{tdDeptNum}", ({ user, accountId }) => {
    const deposit = accountOf(user, accountId, "TRD");
    // The block on a deposit doesn't name its loan, so the loan is found through securedBy.
    // Without an active one the answer is an empty object.
    const account = accountsOf(user, "LON").find(({ securedBy, status }) => securedBy === deposit.id.value && status === "ACTIVE");
    if (!account) return {};
    return {
      lienNum: numberOf(account.id).slice(-5),
      depositNum: deposit.depositNumber,
      amount: deposit.holdAmount,
      originalDepositNum: deposit.depositNumber,
      renewalNum: "0",
      instrumentAccNum: account.id.displayValue,
      principalAmount: deposit.currentPrincipalAmount,
      lienInterestAmount: money(owed(account) - account.principalAmount.amount, account.currencyCode),
      tdLienType: product.name,
      propagateLien: "Y",
      startDate: account.openingDate,
      expiryDate: account.maturityDate,
      maturityInstruction: deposit.rollOverType,
      reason: product.name,
    };
  }),
];
