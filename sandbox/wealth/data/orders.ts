import { rounded } from "@/base-models/money";
import { accounts } from "../../data/accounts";
import { raiseOn } from "../../data/alerts";
import { cover } from "../../data/cover";
import { day, months } from "../../data/dates";
import { costOf, priceOf } from "../../data/forex";
import { book } from "../../data/ledger";
import { daily, today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { newReference } from "../../server/reference";
import { stored } from "../../server/state";
import { type Movement, movements, roundedUnits, unitsOf, worthOf } from "./movements";
import { schemeOf } from "./schemes";

/** A customer's order to buy, redeem or switch units of a fund, once or in instalments. */
export interface Order {
  instructionRefId: string;
  accountId: string;
  transactionTypeCode: "PURCHASE" | "REDEEM" | "SWITCH";
  instructionTypeCode: string;
  schemeCode: string;
  folioNumber: string;
  /** Either an amount or a number of units. */
  amount?: number;
  units?: number;
  /** The scheme and folio that a switch goes to. */
  switchIn?: { schemeCode: string; folioNumber: string };
  /** The account that pays for a purchase, or that receives the money from a redemption. */
  bankAccountId?: string;
  /** The amount that is bought first, and then switched in instalments. */
  purchaseAmount?: number;
  /** How the dividends of the purchased scheme are used. */
  dividendOption?: "PAYOUT" | "REINVEST";
  /** The day on which the order was placed. `startDate` is the day on which it's carried out for the first time. */
  date: string;
  startDate: string;
  frequency?: "DAILY" | "WEEKLY" | "MONTHLY";
  installments?: number;
  /** The number of instalments that were due so far. */
  done: number;
  /** Customers can only change an order that is accepted. */
  status: "ACCEPTED" | "IN_PROCESS" | "PROCESSED" | "REJECTED" | "CANCELLED";
  failureReason?: string;
}

/** The days of a month on which instalments can start. */
export const firstDays = [1, 5, 10, 15, 20, 25];

/** The latest of these days that is at least this many days ago. */
const firstDayBefore = (days: number): string =>
  firstDays.includes(Number(day(-days).slice(8, 10))) ? day(-days) : firstDayBefore(days + 1);

export const orders = stored((): Order[] => [
  {
    instructionRefId: "WM10000001",
    accountId: "100160004131",
    transactionTypeCode: "PURCHASE",
    instructionTypeCode: "SIP",
    schemeCode: "SGRCB",
    folioNumber: "5102002",
    amount: 1000,
    bankAccountId: "A4122",
    date: day(-70),
    startDate: firstDayBefore(63),
    frequency: "WEEKLY",
    installments: 52,
    done: 10,
    status: "ACCEPTED",
  },
  // The fund house is already processing it.
  {
    instructionRefId: "WM10000002",
    accountId: "100160004131",
    transactionTypeCode: "SWITCH",
    instructionTypeCode: "ONE_TIME",
    schemeCode: "BNYLQ",
    folioNumber: "5101001",
    units: 100,
    switchIn: { schemeCode: "BNYLC", folioNumber: "5101001" },
    date: day(-1),
    startDate: day(0),
    done: 0,
    status: "IN_PROCESS",
  },
]);

/** The day on which an order's instalment is due. The first one has the number 0. */
export function dueOn({ startDate, frequency }: Pick<Order, "startDate" | "frequency">, at: number): string {
  const start = new Date(startDate);
  if (frequency === "MONTHLY") return months(at, start);
  return new Date(start.getTime() + at * (frequency === "WEEKLY" ? 7 : 1) * 86_400_000).toISOString();
}

/** Why an order can't be carried out now. Undefined if it can. */
function shortage(order: Order, out: Movement): string | undefined {
  if (order.transactionTypeCode !== "PURCHASE") {
    if (heldUnits(order) >= out.units) return undefined;
    return order.done > 1
      ? "The folio doesn't have enough units. The plan ends after the installments made so far."
      : "The folio doesn't have enough units.";
  }
  const payer = findOrRefuse(accounts, order.bankAccountId!);
  const price = out.amount * costOf(schemeOf(order.schemeCode).currency, payer.currencyCode);
  return cover(payer, price) ? undefined : "The account's balance is too low.";
}

/** The units in a folio, including those that other orders are going to take. */
const heldUnits = ({ accountId, folioNumber, schemeCode }: Pick<Order, "accountId" | "folioNumber" | "schemeCode">): number =>
  roundedUnits(
    movements
      .filter((line) => line.accountId === accountId && line.folioNumber === folioNumber && line.schemeCode === schemeCode)
      .reduce((sum, { type, units }) => sum + (type === "REDEEM" ? -units : units), 0),
  );

/** Buys the units that are then switched in instalments. Does nothing if the account doesn't have enough money. */
function buyFirst({ purchaseAmount, ...order }: Order): void {
  const { accountId, schemeCode, folioNumber, instructionRefId } = order;
  const bought = worthOf(purchaseAmount!, { accountId, schemeCode, folioNumber, instructionRefId, type: "PURCHASE" });
  if (shortage({ ...order, transactionTypeCode: "PURCHASE" }, bought)) return;
  movements.push(bought);
  const payer = findOrRefuse(accounts, order.bankAccountId!);
  const { currency, schemeName } = schemeOf(schemeCode);
  book(payer, -rounded(bought.amount * costOf(currency, payer.currencyCode), payer.currencyCode), schemeName);
}

/** Carries out a one-time order or one instalment: moves the units and the money. If that isn't possible, the order keeps the reason. */
export function carryOut(order: Order): void {
  if (order.purchaseAmount && !order.done) buyFirst(order);
  const { accountId, schemeCode, folioNumber, units, amount, switchIn, bankAccountId, instructionRefId, transactionTypeCode } = order;
  const given = { accountId, instructionRefId, schemeCode, folioNumber };
  const type = transactionTypeCode === "PURCHASE" ? "PURCHASE" : "REDEEM";
  const moved = units === undefined ? worthOf(amount!, { ...given, type }) : unitsOf(units, { ...given, type });
  order.done += 1;
  order.failureReason = shortage(order, moved);
  if (!order.failureReason) {
    movements.push(moved);
    const { currency, schemeName } = schemeOf(schemeCode);
    if (switchIn) {
      const target = schemeOf(switchIn.schemeCode).currency;
      const worth = rounded(moved.amount * priceOf(currency, target), target);
      movements.push(worthOf(worth, { ...given, ...switchIn, type: "PURCHASE" }));
    } else {
      const account = findOrRefuse(accounts, bankAccountId!);
      const purchase = type === "PURCHASE";
      const rate = purchase ? -costOf(currency, account.currencyCode) : priceOf(currency, account.currencyCode);
      book(account, rounded(moved.amount * rate, account.currencyCode), schemeName);
    }
  }
  const account = order.failureReason && accounts.find(({ id }) => id.value === bankAccountId);
  if (account) raiseOn(account, "PC_FUNDS", { scheme: schemeOf(schemeCode).schemeName, reason: order.failureReason! });
  // A plan to redeem or switch ends if there aren't enough units. A plan to buy continues, because the account may have enough money the
  // next time.
  if (order.failureReason && transactionTypeCode !== "PURCHASE") order.status = order.done > 1 ? "PROCESSED" : "REJECTED";
  else if (order.done >= (order.installments ?? 1)) order.status = order.failureReason && !order.frequency ? "REJECTED" : "PROCESSED";
}

daily(() => {
  for (const order of orders)
    if (["ACCEPTED", "IN_PROCESS"].includes(order.status) && dueOn(order, order.done).slice(0, 10) <= today()) carryOut(order);
});

export const newOrderNumber = (): string => newReference(10);
