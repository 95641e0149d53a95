import { randomUUID } from "node:crypto";
import type { Payment as AppPayment, KeptPayment } from "@/records/payments";
import { type Account, accountNumbered, accounts } from "../../data/accounts";
import { priceOf } from "../../data/forex";
import { book, ledger, pay } from "../../data/ledger";
import type { User } from "../../data/users";
import { dealFor, drawOn } from "../../forex-deals/data/deals";
import { daily, now, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";
import { announce, claims } from "./claims";
import type { Network } from "./networks";

export type PaymentKind =
  | "SELFFT"
  | "INTERNALFT"
  | "DOMESTICFT"
  | "INTERNATIONALFT"
  | "PEERTOPEER"
  | "DOMESTICDRAFT"
  | "INTERNATIONALDRAFT"
  | "BILLPAYMENT"
  | "UPI"
  | "QRCODE"
  | "MERCHANT"
  | "DONATION";

/** A payment that a customer has ordered. */
export interface Order extends Omit<KeptPayment, "referenceNumber" | "creationDate"> {
  transactionType: PaymentKind;
  partyId: string;
  /** The user's name. */
  createdBy: string;
  network?: Network;
  relationshipNumber?: string;
  /** The transaction that limits know it by, if that doesn't follow from its type: payments from a file have limits of their own. */
  task?: string;
  billerCategory?: string;
  /** Details that only some types have, e.g. the delivery of a draft. */
  otherDetails?: Record<string, unknown>;
}

export interface Payment extends Order, Omit<AppPayment, keyof KeptPayment>, Pick<AppPayment, "referenceNumber" | "creationDate"> {
  /** The instruction that has made this payment. */
  instructionId?: string;
  favourite?: boolean;
}

/** Every payment in the order in which it was asked for. */
export const payments = stored((): Payment[] => []);

/** Stores an order as an unconfirmed payment. No money moves yet. */
export function prepare(order: Order & { instructionId?: string }): Payment {
  const at = now().toISOString();
  const kept = { paymentId: digits(10), referenceNumber: digits(14), status: "PVN" as const, creationDate: at, valueDate: at };
  const payment: Payment = { ...order, ...kept };
  payments.push(payment);
  return payment;
}

/** Moves the money of an unconfirmed payment. If that is refused, the payment stays as it was. */
export function carryOut(payment: Payment): Payment {
  if (payment.status !== "PVN") refuse("PERN_PAY_0010", "This payment is already confirmed.");
  const { amount, debitAmount = amount, debitAccountId, creditAccountId, network } = payment;
  const from = accountWith(debitAccountId.value) ?? refuse("PERN_PAY_0011", "The account to pay from is missing.");
  const to = isWithinBank(payment) ? accountWith(creditAccountId?.value) : undefined;
  if (to?.status === "CLOSED") refuse("PERN_PAY_0025", "You can't pay into this account.");
  const deal = payment.dealNumber && dealFor(payment.partyId, payment.dealNumber, amount, from.currencyCode);
  const entry = pay(from, debitAmount, `${wordsOf(payment)} to ${payment.payeeNickName ?? payment.payeeAccountName ?? "own account"}`);
  if (deal) drawOn(deal, amount);
  if (to) book(to, amount.amount * priceOf(amount.currency, to.currencyCode), `${wordsOf(payment)} from ${from.partyName}`);
  payment.referenceNumber = entry.key.transactionReferenceNumber;
  payment.valueDate = entry.date;
  if (network === "IMPS" || payment.transactionType === "UPI") payment.rrn = digits(12);
  if (payment.transactionType === "INTERNATIONALFT") payment.uetr = randomUUID();
  const isOnItsWay = payment.transactionType === "PEERTOPEER" || (network && payment.bankDetails?.code === slowBank);
  payment.status = isOnItsWay ? "SNT" : "COM";
  if (payment.transactionType === "PEERTOPEER") announce(payment, from.partyName);
  return payment;
}

/** Payments to this bank take longer: a minute by IMPS, until the next day by other networks. */
const slowBank = "HARB0000303";

const hasArrived = ({ network, valueDate }: Payment): boolean =>
  network === "IMPS" ? now().getTime() - Date.parse(valueDate) > 60_000 : !!network && valueDate.slice(0, 10) < today();

/** Makes a payment at once, if there is nothing to confirm in between: `settle({ transactionType: "BILLPAYMENT", … })`. */
export function settle(order: Order): Payment {
  const payment = prepare(order);
  try {
    return carryOut(payment);
  } catch (error) {
    payments.splice(payments.indexOf(payment), 1);
    throw error;
  }
}

/** The payments that a user's party has confirmed, the newest first. */
export function paymentsOf({ party }: User): Payment[] {
  for (const payment of payments) if (payment.status === "SNT" && hasArrived(payment)) payment.status = "COM";
  return payments.filter(({ partyId, status }) => partyId === party.id.value && status !== "PVN").toReversed();
}

/** Finds a payment of the user's party by its payment ID or reference number. */
export const paymentOf = ({ party }: User, id: string): Payment =>
  payments.find(({ partyId, paymentId, referenceNumber }) => partyId === party.id.value && (paymentId === id || referenceNumber === id)) ??
  refuse("PERN_PAY_0014", "There is no such payment.", 404);

/** Money that isn't claimed in time goes back to the account that it came from. */
daily(() => {
  for (const claim of claims) {
    if (claim.status !== "OPEN" || claim.expiryDate > now().toISOString()) continue;
    claim.status = "RETURNED";
    const payment = payments.find(({ paymentId }) => paymentId === claim.paymentId);
    const debit = ledger.find(({ key }) => key.transactionReferenceNumber === payment?.referenceNumber);
    if (!payment || !debit) continue;
    book(accountWith(debit.key.accountId)!, debit.amount.amount, `Returned, not claimed by ${payment.payeeNickName ?? claim.aliasValue}`);
    Object.assign(payment, { status: "ERR", failureReason: "The money wasn't claimed in time." });
  }
});

/** True if the payment stays within this bank. The account number can't tell: another bank may have the same one. */
const isWithinBank = ({ transactionType, bankDetails }: Order) =>
  ["SELFFT", "INTERNALFT", "QRCODE", "MERCHANT"].includes(transactionType) || (transactionType === "UPI" && !bankDetails);

/** Finds an account that a payment names: an own account by its key, a beneficiary's by its number. */
const accountWith = (name?: string): Account | undefined => accounts.find(({ id }) => id.value === name) ?? accountNumbered(name);

export const kindNames: Record<PaymentKind, string> = {
  SELFFT: "Transfer",
  INTERNALFT: "Transfer",
  DOMESTICFT: "Transfer",
  INTERNATIONALFT: "SWIFT transfer",
  PEERTOPEER: "Peer to peer transfer",
  DOMESTICDRAFT: "Demand draft",
  INTERNATIONALDRAFT: "Demand draft",
  BILLPAYMENT: "Bill payment",
  UPI: "UPI transfer",
  QRCODE: "QR code payment",
  MERCHANT: "Online payment",
  DONATION: "Gift",
};

const wordsOf = ({ network, transactionType }: Order) => network ?? kindNames[transactionType];
