import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { ListedBillPayment } from "@/records/bill-payments";
import { payByCard } from "../../cards/data/card-ledger";
import { accounts } from "../../data/accounts";
import { raise, unpaid } from "../../data/alerts";
import { creditCards, debitCards } from "../../data/cards";
import { suffices } from "../../data/cover";
import { day } from "../../data/dates";
import { costOf, countedIn } from "../../data/forex";
import { localCurrency } from "../../data/market";
import { everyUser, type User } from "../../data/users";
import { checkLimits } from "../../payments/data/limit-use";
import { settle } from "../../payments/data/payments";
import { cameOf } from "../../server/approval";
import { daily, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { beforeDiscard, findOrRefuse } from "../../server/records";
import { Refusal, refuse, say } from "../../server/refusal";
import { written } from "../../server/sheet";
import { seed, stored } from "../../server/state";
import { type Biller, billers, type SourceKind } from "./billers";
import { type RegisteredBiller, registeredBillers } from "./registered-billers";

/** A bill payment as customers read it in their history. */
export interface BillPayment extends ListedBillPayment {
  partyId: string;
  createdBy: string;
  billerId: string;
  paymentType: SourceKind;
  billerRegistrationId?: string;
  billId?: string;
  planId?: string;
  billPaymentRelDetails: { labelId: string; value?: string }[];
  failureReason?: string;
  /** True if auto pay or a schedule has made the payment. Only these can use an add-on card. */
  isAutomatic?: boolean;
}

export const billPayments = stored((): BillPayment[] => []);

type Source = Pick<BillPayment, "paymentType" | "debitAccount" | "partyId" | "isAutomatic">;

/** The credit card or account that pays. A debit card stands for its account. Refused if it isn't the payer's. */
function sourceOf({ paymentType, debitAccount: { value }, partyId, isAutomatic }: Source) {
  const unknown = () => refuse("PERN_BIL_0010", "You can't pay from this account or card.", 403);
  if (paymentType === "CREDITCARD") {
    const own = creditCards.filter((card) => card.partyId === partyId && (isAutomatic || card.cardType === "PRIMARY"));
    const card = own.find(({ creditCard }) => creditCard.value === value);
    return { card: card ?? unknown() };
  }
  const number = paymentType === "DEBITCARD" ? issued(value)?.accountId.value : value;
  const account = accounts.find(({ id, type, status }) => id.value === number && type === "CSA" && status === "ACTIVE");
  return { account: account?.partyId.value === partyId ? account : unknown() };
}

const issued = (number: string) => debitCards.find(({ cardNo, cardStatus }) => cardNo.value === number && cardStatus === "ISSUED");

/** The price of a bill in the currency of the account or card that pays. */
function costOfBill(payment: Source & Pick<BillPayment, "billAmount">): Amount {
  const { card, account } = sourceOf(payment);
  const currency = card?.cardCurrency ?? account!.currencyCode;
  const { amount, currency: billed } = payment.billAmount;
  return { amount: rounded(amount * costOf(billed, currency), currency), currency };
}

/** Refuses an account or card that isn't the payer's. This is checked before a payment or an instruction is stored for later. */
export const checkSource = (payment: Source): void => void sourceOf(payment);

/**
 * Refuses a payment that the account or card doesn't cover, or that exceeds the user's limits. If it's scheduled, the money is only needed
 * on its day.
 */
export function checkMeans(payment: BillPayment, on?: string): void {
  const { card, account } = sourceOf(payment);
  const costs = costOfBill(payment);
  if (!on && card && costs.amount > card.limits[0]!.available.amount) refuse("PERN_CCD_0003", "The card's available limit is too low.");
  if (!on && account && !suffices(account, costs.amount)) refuse("PERN_PAY_0001", "The account's balance is too low.");
  checkLimits(findOrRefuse(everyUser(), payment.createdBy, "userName"), payment.billAmount, { task: "PC_F_BLPMT", on });
}

/** The details by which a biller identifies a customer. Optional ones only count if the biller has no others. */
export function customerAt(billerId: string, details: BillPayment["billPaymentRelDetails"]): string {
  const { specifications } = findOrRefuse(billers, billerId);
  const needed = specifications.filter(({ required }) => required);
  return (needed.length ? needed : specifications)
    .flatMap(({ id }) => details.find(({ labelId }) => labelId === id)?.value?.trim() || [])
    .join(" ");
}

/** True if a payment is for this registration's bills, even if it was made by the customer's number alone. */
export function isFor(payment: Known, { id, billerId, relationshipDetails }: RegisteredBiller): boolean {
  if (payment.billerRegistrationId === id) return true;
  const customer = payment.billerId === billerId && customerAt(billerId, payment.billPaymentRelDetails);
  return !!customer && customer === customerAt(billerId, relationshipDetails);
}

type Known = Pick<BillPayment, "billerRegistrationId" | "billerId" | "billPaymentRelDetails">;

/** The customer's scheduled payments of a registration's current bill. */
export function plannedFor(registration: RegisteredBiller): BillPayment[] {
  const { ebill, partyId } = registration;
  const planned = billPayments.filter((payment) => payment.paymentStatus === "PND" && payment.partyId === partyId);
  const isWhole = ({ billAmount }: BillPayment) => !!ebill && billAmount.amount >= ebill.totalAmount.amount;
  return planned.filter((payment) =>
    payment.billId ? payment.billId === ebill?.billId : isWhole(payment) && isFor(payment, registration),
  );
}

/** The part of the current bill that isn't scheduled to be paid yet. */
function unplanned(registration: RegisteredBiller, { amount, currency }: Amount): number {
  return rounded(
    plannedFor(registration).reduce((left, { billAmount }) => left - billAmount.amount, amount),
    currency,
  );
}

/** The day by which the current bill will be paid. Undefined if no payment, or only a part of the bill, is scheduled. */
export function payOn(registration: RegisteredBiller): string | undefined {
  const { ebill } = registration;
  if (!ebill || unplanned(registration, ebill.totalAmount) > 0) return undefined;
  const days = plannedFor(registration).map(({ paymentDate }) => paymentDate);
  return days.toSorted().at(-1);
}

/** Refuses to pay a part of a bill that is already scheduled to be paid. */
export function checkPlanned(registration: RegisteredBiller, { amount }: Amount, due = registration.ebill!.totalAmount): void {
  const left = unplanned(registration, due);
  if (left === due.amount || amount <= left) return;
  if (left <= 0) refuse("PERN_BIL_0021", "A payment for this bill is already scheduled.");
  refuse(
    "PERN_BIL_0024",
    say`Part of this bill is already scheduled to be paid later. You can pay the remaining ${written({ ...due, amount: left })}.`,
  );
}

/** Moves the money, and deducts the payment from the customer's bill. */
export function carryOut(payment: BillPayment): void {
  const { billAmount, billerName, partyId, createdBy, category, billPaymentRelDetails, billId } = payment;
  const { card, account } = sourceOf(payment);
  const paid = registeredBillers.filter((registration) => isFor(payment, registration));
  if (billId && !paid.some(({ ebill }) => ebill?.billId === billId)) refuse("PERN_BIL_0020", "This bill is already paid.");
  const costs = costOfBill(payment);
  checkMeans(payment);
  if (card) payment.referenceNumber = payByCard(card, costs, `Bill payment to ${billerName}`).key.transactionReferenceNumber;
  else
    payment.referenceNumber = settle({
      transactionType: "BILLPAYMENT",
      partyId,
      createdBy,
      amount: billAmount,
      debitAmount: costs,
      debitAccountId: account!.id,
      payeeNickName: billerName,
      payeeAccountName: billerName,
      billerCategory: category,
      relationshipNumber: billPaymentRelDetails[0]?.value,
    }).referenceNumber;
  payment.paymentStatus = "COM";
  for (const registration of paid) {
    if (!registration.ebill) continue;
    const { totalAmount, earlyPayBillAmount, latePayBillAmount } = registration.ebill;
    if (billAmount.amount >= totalAmount.amount) registration.ebill = undefined;
    else
      for (const due of [totalAmount, earlyPayBillAmount, latePayBillAmount])
        if (due) due.amount = rounded(due.amount - billAmount.amount, due.currency);
  }
  const values = { biller: billerName, amount: written(billAmount) };
  raise(findOrRefuse(everyUser(), createdBy, "userName"), "PC_BILL", values, { amount: countedIn(localCurrency(), costs) });
}

/** Makes a scheduled or automatic payment. If the bank refuses it, it's marked as failed. */
export function pay(payment: BillPayment): BillPayment {
  const { referenceNumber } = payment;
  try {
    carryOut(payment);
    payment.referenceNumber = referenceNumber; // the customer already knows the payment by this number
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    fail(payment, error.message);
  }
  cameOf(referenceNumber, payment.failureReason);
  return payment;
}

/** Marks a payment as failed, and alerts the customer with the reason. */
export function fail(payment: BillPayment, failureReason: string): BillPayment {
  raise(
    findOrRefuse(everyUser(), payment.createdBy, "userName"),
    "PC_UNPAID",
    unpaid(payment.billerName, payment.billAmount, failureReason),
  );
  return Object.assign(payment, { paymentStatus: "ERR", failureReason });
}

/** Makes the payments that are scheduled for this day. */
daily(() => {
  for (const payment of billPayments) if (payment.paymentStatus === "PND" && payment.paymentDate.slice(0, 10) <= today()) pay(payment);
});

beforeDiscard(registeredBillers, ({ id }) => {
  if (billPayments.some(({ billerRegistrationId, paymentStatus }) => billerRegistrationId === id && paymentStatus === "PND"))
    refuse("PERN_BIL_0007", "A payment to this biller is scheduled. You can delete the biller after it has been made.");
});

const customerOf = ({ billerId, relationshipDetails }: RegisteredBiller) => `${billerId} ${customerAt(billerId, relationshipDetails)}`;

/**
 * Changes a registration. If the customer's number at the biller changes, the current bill is removed, because it belongs to the former
 * number. This is refused while a payment of that bill through this registration is scheduled. Other scheduled payments through it go to
 * the new number.
 */
export function change(registration: RegisteredBiller, changes: Partial<RegisteredBiller>): void {
  const customer = customerOf(registration);
  const planned = plannedFor(registration);
  Object.assign(registration, changes);
  const { id, relationshipDetails } = registration;
  if (customerOf(registration) !== customer) {
    if (planned.some(({ billerRegistrationId }) => billerRegistrationId))
      refuse("PERN_BIL_0023", "Your current bill is scheduled to be paid later. Please cancel that payment before you change your number.");
    registration.ebill = undefined;
  }
  for (const payment of billPayments)
    if (payment.billerRegistrationId === id && payment.paymentStatus === "PND") payment.billPaymentRelDetails = relationshipDetails;
}

/** The customer's bill payments, the newest first. */
export const billPaymentsOf = ({ party }: User): BillPayment[] =>
  billPayments.filter(({ partyId }) => partyId === party.id.value).toSorted((a, b) => b.paymentDate.localeCompare(a.paymentDate));

/** The customer's scheduled bill payments. */
export const plannedBy = (user: User): BillPayment[] => billPaymentsOf(user).filter(({ paymentStatus }) => paymentStatus === "PND");

/** Past payments as samples, with different statuses. They don't change any balances. */
seed(() => {
  const earlier = (daysAgo: number, billerId: string, amount: number, paymentStatus: BillPayment["paymentStatus"]) => {
    const biller: Biller = findOrRefuse(billers, billerId);
    billPayments.push({
      id: digits(10),
      referenceNumber: digits(14),
      partyId: "000412",
      createdBy: "retail",
      billerId,
      billerName: biller.name,
      category: biller.areaCategoryDetails[0]!.categoryName,
      billAmount: { amount, currency: biller.currency },
      paymentDate: day(-daysAgo),
      paymentStatus,
      paymentType: "CASA",
      debitAccount: { value: "100100004121", displayValue: "xxxxxxxx4121" },
      billPaymentRelDetails: [],
    });
  };
  earlier(0.1, "305", 299, "SNT");
  earlier(4, "302", 2_310.25, "COM");
  earlier(35, "302", 2_640, "COM");
  earlier(37, "303", 610, "TOT");
  earlier(64, "304", 12_000, "ERR");
  for (let month = 2; month < 14; month++) earlier(month * 30 + 5, "302", 2_000 + month * 37.5, "COM");
});
