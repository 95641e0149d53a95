import { rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { AccountTransaction } from "@/records/accounts";
import type { Account } from "../../data/accounts";
import { raiseOn, unpaid } from "../../data/alerts";
import { type CreditCard, creditCards } from "../../data/cards";
import { suffices } from "../../data/cover";
import { type Entry, pay } from "../../data/ledger";
import { now } from "../../server/clock";
import { newReference } from "../../server/reference";
import { refuse, say } from "../../server/refusal";
import { seed, stored } from "../../server/state";

/** A line of a credit card's statement. */
export interface CardEntry extends AccountTransaction {
  billId: string;
}

/** The entries of all credit cards. */
const cardLedger = stored((): CardEntry[] => []);

/** IDs of the bills whose statements are sent by e-mail. */
export const sentByMail = stored(() => new Set<string>());

const signed = ({ transactionType, amount }: CardEntry) => (transactionType === "D" ? amount.amount : -amount.amount);
const sum = (entries: CardEntry[], { cardCurrency }: CreditCard) => sumOf(entries.map(signed), cardCurrency);

const cardEntries = ({ billId }: CreditCard) => cardLedger.filter((entry) => entry.billId === billId);

/** The amount that is owed on a card's bill. Negative if the bank owes the customer. */
export const cardBalance = (card: CreditCard) => sum(cardEntries(card), card);

/** Books an amount that was spent with a card, or a negative one that was paid back, and updates the available limits. */
export function bookOnCard(card: CreditCard, spent: number, description: string, date = now().toISOString()): CardEntry {
  const entry: CardEntry = {
    billId: card.billId,
    key: { transactionReferenceNumber: newReference(12) },
    date,
    description,
    transactionType: spent < 0 ? "C" : "D",
    amount: { amount: rounded(Math.abs(spent), card.cardCurrency), currency: card.cardCurrency },
  };
  cardLedger.push(entry);
  reckonLimits(card);
  return entry;
}

/** Updates the available limits of all cards that share this one's bill. */
export function reckonLimits(card: CreditCard): void {
  const owed = cardBalance(card);
  const together = creditCards.filter(({ billId }) => billId === card.billId);
  const whole = Math.max(...together.map(({ limits }) => limits[0]!.total.amount));
  for (const { limits } of together) {
    const [credit, cash] = limits;
    const left = rounded(Math.min(credit!.total.amount, whole - owed), card.cardCurrency);
    credit!.available = { ...credit!.total, amount: left };
    cash!.available = { ...cash!.total, amount: Math.max(0, Math.min(cash!.total.amount, left)) };
  }
}

/** Pays with a card. Refused if the card isn't active or its available limit isn't enough. */
export function payByCard(card: CreditCard, { amount, currency }: Amount, description: string): CardEntry {
  if (card.cardStatus !== "ACT") refuse("PERN_CCD_0001", "This card isn't active.");
  if (currency !== card.cardCurrency) refuse("PERN_CCD_0002", say`The card is in ${card.cardCurrency}.`);
  if (amount > card.limits[0]!.available.amount) refuse("PERN_CCD_0003", "The card's available limit is too low.");
  return bookOnCard(card, amount, description);
}

/** Former closing days by bill, each with the last month for which it was used, as `12 * year + month`. */
const formerDays = stored(() => new Map<string, { day: number; until: number }[]>());

/** The day on which a month's statement is closed. Months count from 0 to 11. */
function closing({ billId, billingCycleDay }: CreditCard, year: number, month: number): Date {
  const former = formerDays.get(billId)?.find(({ until }) => 12 * year + month <= until);
  return new Date(year, month, former?.day ?? billingCycleDay);
}

/** Changes the day on which statements are closed, from the next one on. The amount and the due date of the last bill stay the same. */
export function changeCycle(billId: string, day: number): void {
  const together = creditCards.filter((card) => card.billId === billId);
  const [year, month] = latestStatement(together[0]!);
  const isPast = new Date(year, month + 1, day) <= now();
  const former = { day: together[0]!.billingCycleDay, until: 12 * year + month + (isPast ? 1 : 0) };
  formerDays.set(billId, [...(formerDays.get(billId) ?? []), former]);
  for (const card of together) card.billingCycleDay = day;
}

/** The year and month of the last closed statement. */
export function latestStatement(card: CreditCard, at = now()): [year: number, month: number] {
  const last = new Date(at.getFullYear(), at.getMonth() - (at < closing(card, at.getFullYear(), at.getMonth()) ? 1 : 0));
  return [last.getFullYear(), last.getMonth()];
}

/** The entries between the closing of the previous month's statement and that of this month's. */
export function billedEntries(card: CreditCard, year: number, month: number): CardEntry[] {
  const [from, to] = [closing(card, year, month - 1), closing(card, year, month)].map((date) => date.toISOString());
  return cardEntries(card).filter(({ date }) => date >= from! && date < to!);
}

export function unbilledEntries(card: CreditCard): CardEntry[] {
  const from = closing(card, ...latestStatement(card)).toISOString();
  return cardEntries(card).filter(({ date }) => date >= from);
}

export function statementOf(card: CreditCard, year: number, month: number) {
  const [from, to] = [closing(card, year, month - 1), closing(card, year, month)];
  return {
    statementNo: `ST${year}${String(month + 1).padStart(2, "0")}${card.billId.slice(-4)}`,
    fromDate: from.toISOString(),
    toDate: new Date(to.getTime() - 86_400_000).toISOString(),
    closingBalance: {
      amount: sum(
        cardEntries(card).filter(({ date }) => date < to.toISOString()),
        card,
      ),
      currency: card.cardCurrency,
    },
  };
}

const leastPayment = 200;
const daysToPay = 20;

/**
 * Returns the amount of the last statement that is still to be paid, and when it's due. If the bank owes the customer, also the credit
 * balance.
 */
export function duesOf(card: CreditCard) {
  const [year, month] = latestStatement(card);
  const billed = statementOf(card, year, month).closingBalance.amount;
  const paid = unbilledEntries(card).reduce((total, entry) => total + Math.max(0, -signed(entry)), 0);
  const total = Math.max(0, rounded(billed - paid, card.cardCurrency));
  const minimum = Math.max(0, rounded(Math.min(billed, Math.max(leastPayment, billed * 0.05)) - paid, card.cardCurrency));
  const money = (amount: number) => ({ amount, currency: card.cardCurrency });
  const owed = cardBalance(card);
  const dueDate = closing(card, year, month);
  dueDate.setDate(dueDate.getDate() + daysToPay);
  return {
    totalAmountDue: money(total),
    minimumAmountDue: money(minimum),
    ...(owed < 0 && { creditBalance: money(-owed) }),
    paymentDueDate: dueDate.toISOString(),
  };
}

/**
 * Pays a bill for a customer with auto pay or a standing instruction. If the account doesn't have enough money, the customer gets an alert,
 * and undefined is returned.
 */
export function payBill(card: CreditCard, account: Account, due: Amount): Entry | undefined {
  if (!suffices(account, due.amount)) {
    raiseOn(account, "PC_UNPAID", unpaid(`credit card ${card.creditCard.displayValue}`, due));
    return undefined;
  }
  bookOnCard(card, -due.amount, "Payment received, thank you");
  return pay(account, due, "Credit card payment");
}

/** Sample purchases in each billing period: the number of days since the last closing, the amount and the description. */
const habits: [days: number, amount: number, description: string][] = [
  [3, 4_250.5, "Railway tickets"],
  [9, 12_399.5, "Hotel, Jaipur"],
  [16, 1_850, "Restaurant"],
  [21, 6_150, "Books and stationery"],
];

/** Three paid statements, one that is still unpaid, and a purchase after it. */
seed(() => {
  const spent: Record<string, [billed: number, after: number]> = { BILL4121: [1, 10_000], BILL5276: [0.5, 475], BILL9018: [8, 62_000] };
  for (const card of creditCards.filter(({ cardType, billId }) => cardType === "PRIMARY" && spent[billId])) {
    const [factor, after] = spent[card.billId]!;
    const [year, month] = latestStatement(card);
    const on = (monthsBack: number, days: number) => {
      const date = closing(card, year, month - monthsBack);
      date.setDate(date.getDate() + days);
      date.setHours(10);
      return new Date(Math.min(date.getTime(), now().getTime())).toISOString();
    };
    for (let back = 4; back > 0; back--) {
      for (const [days, amount, description] of habits) bookOnCard(card, amount * factor, description, on(back, days));
      const bill = habits.reduce((total, [, amount]) => total + amount * factor, 0);
      if (back > 1) bookOnCard(card, -bill, "Payment received, thank you", on(back - 1, 5));
    }
    bookOnCard(card, after, "Airline tickets", on(0, 1));
  }
  cardLedger.sort((a, b) => a.date.localeCompare(b.date));
});
