import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { accounts, type Loan } from "../../data/accounts";
import { inMonths, later, monthsBetween, type Tenure } from "../../data/dates";
import { book, type Entry, ledger } from "../../data/ledger";
import { interestOn } from "../../deposits/data/deposit-interest";
import "../../deposits/data/deposit-samples"; // adds loans that are repaid, too
import { seed, stored } from "../../server/state";

/** How often a loan can be paid back: the time between two instalments, and their number in a year. */
export const frequencies = {
  WEEKLY: [{ days: 7 }, 52],
  FORTNIGHTLY: [{ days: 14 }, 26],
  MONTHLY: [{ months: 1 }, 12],
  QUARTERLY: [{ months: 3 }, 4],
  ANNUALLY: [{ months: 12 }, 1],
} as const satisfies Record<string, [Tenure, number]>;

export type Frequency = keyof typeof frequencies;

/** How a loan is paid back. */
export interface Plan {
  frequency: Frequency;
  installment: number;
  /** An initial period in which only interest is paid, with a frequency of its own. */
  first?: { frequency: Frequency; months: number };
  /** A single charge that replaces interest. */
  charge?: number;
  /** Fees that are due with the first instalment. */
  fees?: { amount: Amount; description: string }[];
  /** The number of the account that pays, here or at another bank. */
  payer?: string;
}

/** Repayment plans by loan. A loan on a deposit has none, because it's repaid in one amount. */
export const plans = stored(() => new Map<string, Plan>());

export const planOf = ({ id }: Loan): Plan | undefined => plans.get(id.value);

export const entriesOf = ({ id }: Loan): Entry[] => ledger.filter(({ key }) => key.accountId === id.value);

export const paidOf = (loan: Loan): Entry[] => entriesOf(loan).filter(({ description }) => description === "Installment");

/** Days that were already calculated. While a year passes, they are needed again for each day. */
const known = new Map<string, readonly string[]>();

/** The days that recur after `begin`, up to and including `end`. */
function recurring(begin: string, end: string, frequency: Frequency): readonly string[] {
  const key = `${begin} ${end} ${frequency}`;
  const before = known.get(key);
  if (before) return before;
  const [every] = frequencies[frequency];
  const [[unit, length]] = Object.entries(every) as [[keyof Tenure, number]];
  const days: string[] = [];
  for (let day = ""; day <= end; ) {
    if (day) days.push(day);
    const next = length * (days.length + 1);
    day = unit === "months" ? inMonths(begin, next) : later(begin, { [unit]: next });
  }
  known.set(key, days);
  return days;
}

/** The days on which only interest is due, and those on which the loan is repaid. */
export function phasesOf(loan: Loan): [interestOnly: readonly string[], others: readonly string[]] {
  const { openingDate } = loan;
  const maturityDate = loan.maturityDate.slice(0, 10);
  const plan = planOf(loan);
  if (!plan || plan.charge) return [[], [maturityDate]];
  const { first, frequency } = plan;
  const turn = inMonths(openingDate, first?.months ?? 0);
  return [first ? recurring(openingDate, turn, first.frequency) : [], recurring(turn, maturityDate, frequency)];
}

/** The days on which a loan's instalments are due, from the first to the last. */
export const dueDays = (loan: Loan): string[] => phasesOf(loan).flat();

/** The due days of instalments that haven't been paid yet. */
export const nextDueDays = (loan: Loan): string[] => dueDays(loan).slice(paidOf(loan).length);

/** The interest for one of the loan's due days, on the amount that is owed before it. `at` is the index of the day. */
export function interestFor(loan: Loan, at: number, owed: number): number {
  const plan = planOf(loan);
  if (plan?.charge) return plan.charge;
  if (!plan) return interestOn({ amount: owed, since: loan.openingDate }, loan.interestRate, loan.maturityDate, false);
  const { frequency } = (at < phasesOf(loan)[0].length && plan.first) || plan;
  return rounded((owed * loan.interestRate) / 100 / frequencies[frequency][1], loan.currencyCode);
}

/** The instalment on one of the loan's due days. `owed` includes the interest. On the last day, everything is due. */
export function installmentFor(loan: Loan, at: number, owed: number, interest: number): number {
  const plan = planOf(loan);
  if (!plan || at >= dueDays(loan).length - 1) return owed;
  return Math.min(owed, at < phasesOf(loan)[0].length ? interest : plan.installment);
}

/** Returns a function that makes amounts in the loan's currency. */
export const inLoan =
  ({ currencyCode }: Loan) =>
  (amount: number): Amount => ({ amount: rounded(amount, currencyCode), currency: currencyCode });

/** A loan's repayment schedule: paid instalments as they were booked, then those that are due until nothing is owed. */
export function scheduleOf(loan: Loan) {
  const money = inLoan(loan);
  const credits = entriesOf(loan).filter(({ transactionType }) => transactionType === "C");
  const charged = entriesOf(loan).filter(({ description }) => description === "Interest"); // one for each due day in the past
  const paid = paidOf(loan);
  let owed = loan.outstandingAmount.amount;
  const items = dueDays(loan).flatMap((dueDate, at) => {
    const booked = paid[at]?.amount.amount;
    if (!booked && owed <= 0) return [];
    const interest = charged[at]?.amount.amount ?? interestFor(loan, at, owed);
    const whole = money(charged[at] ? owed : owed + interest).amount; // interest that was charged is already included in what is owed
    const installment = booked ?? installmentFor(loan, at, whole, interest);
    if (!booked) owed = money(whole - installment).amount;
    return {
      number: at + 1,
      dueDate,
      principal: money(installment - interest),
      interest: money(interest),
      charges: money(0),
      installment: money(installment),
      unpaid: money(booked ? 0 : installment),
    };
  });
  const amountPaid = credits.reduce((total, { amount }) => total + amount.amount, 0);
  const principalPaid = loan.principalAmount.amount - loan.outstandingAmount.amount;
  return {
    sanctionedAmount: loan.principalAmount,
    amountPaid: money(amountPaid),
    interestPaid: money(amountPaid - principalPaid),
    principalPaid: money(principalPaid),
    outstanding: loan.outstandingAmount,
    installmentsPaid: paid.length,
    items,
  };
}

/** The instalment that repays a loan in a number of equal payments. */
export function annuity(amount: number, yearly: number, frequency: Frequency, count: number, currency: string): number {
  const rate = yearly / 100 / frequencies[frequency][1];
  return rounded(rate ? (amount * rate) / (1 - (1 + rate) ** -count) : amount / count, currency);
}

/** Books the whole course of a closed sample loan, as if it had been repaid on time. */
function payBack(loan: Loan): void {
  const { openingDate, interestRate, principalAmount } = loan;
  const { months } = monthsBetween(openingDate, loan.maturityDate);
  const installment = annuity(principalAmount.amount, interestRate, "MONTHLY", months, loan.currencyCode);
  book(loan, -principalAmount.amount, "Disbursement", openingDate);
  for (let month = 1; month <= months; month++) {
    const date = inMonths(openingDate, month);
    book(loan, (loan.currentBalance.amount * interestRate) / 1200, "Interest", date);
    book(loan, month < months ? installment : loan.outstandingAmount.amount, "Installment", date);
  }
}

/** Continues sample loans from their first instalment in the ledger. The account that paid that one also pays the following ones. */
seed(() => {
  for (const loan of accounts) if (loan.type === "LON" && loan.status === "CLOSED") payBack(loan);
  for (const loan of accounts.filter((account) => account.type === "LON")) {
    const [first] = paidOf(loan);
    if (!first) continue;
    const words = `${loan.productDTO.name} installment`;
    const payer = ledger.find(({ key, description }) => {
      const account = accounts.find(({ id }) => id.value === key.accountId);
      return description === words && account?.partyId.value === loan.partyId.value;
    });
    const { months } = monthsBetween(loan.openingDate, loan.maturityDate);
    const date = later(first.date, { months: -1 });
    loan.openingDate = date;
    const paidOut = ledger.find(({ key, description }) => key.accountId === loan.id.value && description === "Disbursement");
    if (paidOut) Object.assign(paidOut, { date, valueDate: date });
    loan.maturityDate = later(loan.openingDate, { months });
    plans.set(loan.id.value, { frequency: "MONTHLY", installment: first.amount.amount, payer: payer?.key.accountId });
  }
});
