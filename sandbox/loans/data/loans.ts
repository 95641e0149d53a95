import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { accounts, type Loan } from "../../data/accounts";
import { inMonths, later, monthsBetween, type Tenure } from "../../data/dates";
import { book, type Entry, ledger } from "../../data/ledger";
import { interestOn } from "../../deposits/data/deposit-interest";
import "../../deposits/data/deposit-samples"; // whose loans are paid back, too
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
  /** A time at the beginning in which interest alone is paid, as often as was chosen for it. */
  first?: { frequency: Frequency; months: number };
  /** What is taken once, in place of interest. */
  charge?: number;
  /** Fees that are due with the first instalment. */
  fees?: { amount: Amount; description: string }[];
  /** The number of the account that pays, here or at another bank. */
  payer?: string;
}

/** By the loan's number. A loan on a deposit has none: it is paid back as a whole. */
export const plans = stored(() => new Map<string, Plan>());

export const planOf = ({ id }: Loan): Plan | undefined => plans.get(id.value);

export const entriesOf = ({ id }: Loan): Entry[] => ledger.filter(({ key }) => key.accountId === id.value);

export const paidOf = (loan: Loan): Entry[] => entriesOf(loan).filter(({ description }) => description === "Instalment");

/** What was reckoned once. While a year passes, each day asks for the same again and again. */
const known = new Map<string, readonly string[]>();

/** The days that recur until an end. */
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

/** The days on which interest alone is due, and those on which the loan is paid off. */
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

/** The instalments that are still to come, or weren't paid. */
export const nextDueDays = (loan: Loan): string[] => dueDays(loan).slice(paidOf(loan).length);

/** What a loan costs up to one of its days, on what is owed before it. */
export function interestFor(loan: Loan, at: number, owed: number): number {
  const plan = planOf(loan);
  if (plan?.charge) return plan.charge;
  if (!plan) return interestOn({ amount: owed, since: loan.openingDate }, loan.interestRate, loan.maturityDate, false);
  const { frequency } = (at < phasesOf(loan)[0].length && plan.first) || plan;
  return rounded((owed * loan.interestRate) / 100 / frequencies[frequency][1], loan.currencyCode);
}

/** What is paid at one of the loan's days of all that is owed then, its interest among it: at the last one everything. */
export function installmentFor(loan: Loan, at: number, owed: number, interest: number): number {
  const plan = planOf(loan);
  if (!plan || at >= dueDays(loan).length - 1) return owed;
  return Math.min(owed, at < phasesOf(loan)[0].length ? interest : plan.installment);
}

/** An amount in the currency of a loan. */
export const inLoan =
  ({ currencyCode }: Loan) =>
  (amount: number): Amount => ({ amount: rounded(amount, currencyCode), currency: currencyCode });

/** Every instalment: those that were paid, as they were booked, and those that are due until nothing is owed. */
export function scheduleOf(loan: Loan) {
  const money = inLoan(loan);
  const credits = entriesOf(loan).filter(({ transactionType }) => transactionType === "C");
  const charged = entriesOf(loan).filter(({ description }) => description === "Interest"); // one on each day that was due
  const paid = paidOf(loan);
  let owed = loan.outstandingAmount.amount;
  const items = dueDays(loan).flatMap((dueDate, at) => {
    const booked = paid[at]?.amount.amount;
    if (!booked && owed <= 0) return [];
    const interest = charged[at]?.amount.amount ?? interestFor(loan, at, owed);
    const whole = money(charged[at] ? owed : owed + interest).amount; // what was charged is owed already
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

/** What pays a loan off in so many equal instalments. */
export function annuity(amount: number, yearly: number, frequency: Frequency, count: number, currency: string): number {
  const rate = yearly / 100 / frequencies[frequency][1];
  return rounded(rate ? (amount * rate) / (1 - (1 + rate) ** -count) : amount / count, currency);
}

/** A loan that ended before the bank's books begin was paid back as agreed. */
function payBack(loan: Loan): void {
  const { openingDate, interestRate, principalAmount } = loan;
  const { months } = monthsBetween(openingDate, loan.maturityDate);
  const installment = annuity(principalAmount.amount, interestRate, "MONTHLY", months, loan.currencyCode);
  book(loan, -principalAmount.amount, "Disbursement", openingDate);
  for (let month = 1; month <= months; month++) {
    const date = inMonths(openingDate, month);
    book(loan, (loan.currentBalance.amount * interestRate) / 1200, "Interest", date);
    book(loan, month < months ? installment : loan.outstandingAmount.amount, "Instalment", date);
  }
}

/** Loans from before run on from their first instalment, and are paid by the account that has paid it. */
seed(() => {
  for (const loan of accounts) if (loan.type === "LON" && loan.status === "CLOSED") payBack(loan);
  for (const loan of accounts.filter((account) => account.type === "LON")) {
    const [first] = paidOf(loan);
    if (!first) continue;
    const words = `${loan.productDTO.name} instalment`;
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
