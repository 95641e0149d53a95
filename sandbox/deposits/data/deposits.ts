import { divideAmount, rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { type Account, accountNumbered, accountOf, accounts, type Deposit, type PayoutInstruction } from "../../data/accounts";
import { earlierOf, inMonths, later, laterOf, months, monthsBetween } from "../../data/dates";
import { today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { seed, stored } from "../../server/state";
import { interestOn, interestOnAll, type Part } from "./deposit-interest";
import { type DepositProduct, depositProducts, rateFor } from "./deposit-products";
import "./deposit-samples";
import { rateOf } from "../../data/forex";
import { book, ledger } from "../../data/ledger";
import { localCurrency } from "../../data/market";
import type { User } from "../../data/users";

export const money = (amount: number, currency = localCurrency()): Amount => ({ amount: sumOf([amount], currency), currency });

export const productOf = ({ productDTO }: Deposit): DepositProduct => findOrRefuse(depositProducts, productDTO.productId, "productId");

interface PaidIn extends Part {
  /** True if it was paid on top of a recurring deposit's instalments. */
  topUp?: boolean;
}

/**
 * The remaining part of each amount that was paid into a deposit, by the deposit's key. If a deposit isn't in here, the credits in the
 * ledger count.
 */
export const parts = stored(() => new Map<string, PaidIn[]>());

export const partsOf = ({ id }: Deposit): PaidIn[] =>
  parts.get(id.value) ??
  ledger
    .filter(({ key, transactionType }) => key.accountId === id.value && transactionType === "C")
    .map(({ amount, date }) => ({ amount: amount.amount, since: date }));

const isRecurring = ({ module }: Deposit) => module === "RD";

/** The days on which a recurring deposit's instalments are due. */
export const dueDays = ({ openingDate, tenure }: Deposit) =>
  Array.from({ length: tenure.years * 12 + tenure.months }, (_, month) => inMonths(openingDate, month));

/** Returns a deposit's value at maturity, including the instalments that are still to come. */
export function maturityOf(deposit: Deposit, paid: readonly PaidIn[] = partsOf(deposit)): Amount {
  const { installmentDetails, currencyCode, interestRate, maturityDate } = deposit;
  const toCome = installmentDetails ? dueDays(deposit).slice(paid.filter(({ topUp }) => !topUp).length) : [];
  const amount = installmentDetails?.installmentAmount.amount ?? 0;
  const all = [...paid, ...toCome.map((day) => ({ amount, since: laterOf(day, today()) }))];
  const interest = interestOnAll(all, interestRate, maturityDate, productOf(deposit).compounding);
  return money(sumOf([...all.map((part) => part.amount), interest], currencyCode), currencyCode);
}

/** The interest that a deposit earns between two days. */
export function earned(deposit: Deposit, from: string, to: string): number {
  const until = (day: string) =>
    interestOnAll(partsOf(deposit), deposit.interestRate, earlierOf(day, deposit.maturityDate), productOf(deposit).compounding);
  return sumOf([until(to), -until(from)], deposit.currencyCode);
}

/** How often a deposit pays out its interest, in months, by the deposit's key. Deposits that keep their interest aren't in here. */
export const interestMonths = stored(() => new Map<string, number>());

/** Updates a deposit's maturity amount and its instalments. Interest that is paid out regularly isn't part of the maturity amount. */
export function reckon(deposit: Deposit): Deposit {
  deposit.maturityAmount = interestMonths.has(deposit.id.value) ? deposit.currentPrincipalAmount : maturityOf(deposit);
  if (deposit.installmentDetails) {
    const count = partsOf(deposit).filter(({ topUp }) => !topUp).length;
    deposit.installmentDetails.noOfPaidInstallments = count;
    deposit.installmentDetails.nextInstallmentDate = dueDays(deposit)[count] ?? deposit.maturityDate;
  }
  return deposit;
}

/** Takes the same share out of each part of a deposit. The shares add up to exactly this amount. */
function divided(deposit: Deposit, amount: number): { taken: PaidIn[]; left: PaidIn[] } {
  const { currencyCode } = deposit;
  const principal = deposit.currentPrincipalAmount.amount;
  let paid = 0;
  let before = 0;
  const shares = partsOf(deposit).map((part) => {
    paid += part.amount;
    const until = sumOf([(paid * amount) / principal], currencyCode);
    const share = sumOf([until, -before], currencyCode);
    before = until;
    return { part, share };
  });
  return {
    taken: shares.map(({ part, share }) => ({ ...part, amount: share })),
    left: shares
      .map(({ part, share }) => ({ ...part, amount: sumOf([part.amount, -share], currencyCode) }))
      .filter((part) => part.amount > 0),
  };
}

/** Returns what would be left of each part if this amount was taken out. */
export const partsWithout = (deposit: Deposit, amount: number): PaidIn[] => divided(deposit, amount).left;

/** Adds money to a deposit. It earns interest from that day on. */
export function payIn(deposit: Deposit, amount: number, description: string, topUp?: boolean): void {
  const before = partsOf(deposit);
  const { date } = book(deposit, amount, description);
  parts.set(deposit.id.value, [...before, { amount, since: date, topUp }]);
  reckon(deposit);
}

/** The accounts that pay the instalments of recurring deposits, by the deposit's key. */
export const payers = stored(
  () =>
    new Map([
      ["D4141", "100100004121"],
      ["100440008220", "100400008151"],
      ["100440008222", "100400008151"],
      ["100340009041", "100300009001"],
    ]),
);

/** How much the interest rate is reduced if a deposit is closed early, in % per year. */
const penaltyRate = 1;

/**
 * The amount that a deposit, or a part of it, would pay out today. Before maturity, the interest rate is at most that for the time the
 * deposit has run, less a penalty.
 */
export function yieldOf(deposit: Deposit, amount = deposit.currentPrincipalAmount.amount) {
  const { openingDate, maturityDate, interestRate, currencyCode } = deposit;
  const product = productOf(deposit);
  const on = today() < maturityDate.slice(0, 10) ? today() : maturityDate;
  const early = on !== maturityDate;
  const rate = early ? Math.min(interestRate, rateFor(product, openingDate, on)) : interestRate;
  const paidRate = early ? Math.max(0, Math.round((rate - penaltyRate) * 100) / 100) : rate;
  const { taken } = divided(deposit, amount);
  const interest = interestOnAll(taken, rate, on, product.compounding);
  const netInterest = interestOnAll(taken, paidRate, on, product.compounding);
  return {
    amount,
    rate: paidRate,
    interest,
    netInterest,
    penalty: sumOf([interest, -netInterest], currencyCode),
    payout: sumOf([amount, netInterest], currencyCode),
    ran: monthsBetween(openingDate, on),
  };
}

/** Converts an amount to another currency. The bank buys the first currency and sells the second. */
const exchanged = (amount: number, from: string, to: string): number =>
  from === to ? amount : rounded((amount * rateOf(from).buyRate) / rateOf(to).sellRate, to);

type Target = Pick<PayoutInstruction, "type"> &
  Partial<Pick<PayoutInstruction, "percentage" | "payoutComponentType">> & { accountId?: { value?: string }; account?: string };

/** The payouts of closed deposits, by the deposit's key. For some old ones, the bank no longer knows it. */
export const closures = stored(() => new Map<string, ReturnType<typeof yieldOf> & { date: string }>());

/**
 * Pays money from a deposit to the accounts in the instructions. Each instruction is for the principal or for the interest. If there is
 * none for one of them, all accounts share it.
 */
export function payOut(deposit: Deposit, principal: number, interest: number, instructions: readonly Target[]): void {
  const { currencyCode, productDTO, id } = deposit;
  const name = `${productDTO.name} ${id.displayValue}`;
  const sums = [
    { sum: principal, component: "P", words: name },
    { sum: interest, component: "I", words: `Interest of ${name}` },
  ];
  for (const { sum, component, words } of sums) {
    const named = instructions.filter(({ payoutComponentType }) => payoutComponentType === component);
    const sharing = named.length ? named : instructions;
    const shares = divideAmount(
      sum,
      sharing.map(({ percentage = 100 }) => percentage),
      currencyCode,
    );
    sharing.forEach((instruction, at) => {
      const target = payoutAccount(instruction);
      if (target && shares[at]) book(target, exchanged(shares[at], currencyCode, target.currencyCode), words);
    });
  }
}

/**
 * Takes money out of a deposit, with the interest that it has earned, and pays it to the accounts in the instructions. If nothing is left,
 * the deposit is closed.
 */
export function takeOut(deposit: Deposit, amount: number, instructions: readonly Target[]): void {
  const figures = yieldOf(deposit, amount);
  const { netInterest } = figures;
  const before = partsOf(deposit);
  const remaining = partsWithout(deposit, amount);
  instructions.forEach(payoutAccount); // refuses missing accounts before anything is booked
  if (netInterest) book(deposit, netInterest, "Interest");
  book(deposit, -sumOf([amount, netInterest], deposit.currencyCode), remaining.length ? "Partial redemption" : "Redemption");
  payOut(deposit, amount, netInterest, instructions);
  parts.set(deposit.id.value, remaining.length ? remaining : before); // a closed deposit still shows what was in it
  if (remaining.length) reckon(deposit);
  else {
    deposit.status = "CLOSED";
    closures.set(deposit.id.value, { ...figures, date: today() });
  }
}

/**
 * The account at this bank that an instruction pays to. Undefined if the money goes to another bank. Refused if there is no such account.
 */
export function payoutAccount({ type, accountId, account }: Target): Account | undefined {
  if (type === "E") return undefined;
  const target = accountId?.value ? accounts.find(({ id }) => id.value === accountId.value) : accountNumbered(account);
  return target?.status === "ACTIVE" ? target : refuse("PERN_TD_0010", "There is no account to pay.");
}

/** Finds one of the user's deposits. Refused unless it's active or has one of the given statuses. */
export function runningDeposit(user: User, number: string, ...statuses: Deposit["status"][]): Deposit {
  const deposit = accountOf(user, number, "TRD");
  if (!["ACTIVE", ...statuses].includes(deposit.status)) refuse("PERN_TD_0001", "This deposit is closed.");
  return deposit;
}

/** Refuses to take money out of a deposit if that isn't possible online. A part can be taken out even if the deposit secures a loan. */
export function checkRedeemable(deposit: Deposit, isPart: boolean): void {
  if (!isPart && deposit.holdAmount.amount > 0) refuse("PERN_TD_0002", "This deposit secures a loan. Close the loan first.");
  if (!deposit.redeemableOnline)
    refuse("PERN_TD_0003", "The original receipt of this deposit was printed. Submit it to the branch for closure.");
  if (deposit.holdingPattern !== "JOINT") return;
  if (isRecurring(deposit)) refuse("PERN_TD_0004", "This facility is available for singly held deposits only.");
  if (deposit.status !== "MATURED") refuse("PERN_TD_0006", "You can't withdraw from a joint deposit before it matures.");
}

/** Completes the figures of the sample deposits. Recurring ones start on the day of their first instalment. */
seed(() => {
  for (const deposit of accounts.filter((account) => account.type === "TRD")) {
    const [first] = partsOf(deposit);
    if (isRecurring(deposit) && first) {
      deposit.openingDate = first.since;
      deposit.maturityDate = later(first.since, deposit.tenure);
      deposit.installmentDetails = {
        installmentAmount: money(first.amount, deposit.currencyCode),
        noOfPaidInstallments: 0,
        nextInstallmentDate: "",
      };
    }
    reckon(deposit);
  }
  const date = months(-2);
  const interest = interestOn({ amount: 90_000, since: months(-24) }, 6.8, date);
  const closed = { amount: 90_000, rate: 6.8, interest, netInterest: interest, penalty: 0, payout: sumOf([90_000, interest], "INR") };
  closures.set("100430008217", { ...closed, ran: { months: 22, days: 0 }, date });
});
