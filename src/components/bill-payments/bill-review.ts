import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dayOf, getDate } from "@/base-models/dates";
import type { Amount, Identifier } from "@/base-models/values";
import { saveFavourite } from "@/components/payments/favorites/save-favourite";
import { nls as review } from "@/components/payments/payments-money-transfer/review-payment.texts";
import { fetchAccountList } from "@/framework/elements/api/accounts/account-list";
import { paymentSources } from "@/framework/elements/api/accounts/payment-sources";
import type { Confirmation, FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import { type Bill, fetchBillerRegistration } from "@/records/biller-registrations";
import { type Biller, fetchBiller, fetchRechargePlans } from "@/records/billers";
import { fetchPaymentQuote } from "@/records/payments";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";
import { relationshipRows } from "./identifiers";
import { nls as list } from "./manage-bill-payments.texts";
import type { PaidBill } from "./payment";
import { nls as history } from "./payment-history.texts";
import { nls as quick } from "./quick-payments.texts";
import { nls } from "./register-biller.texts";
import { viewBills } from "./remove-biller";
import { isOverdue } from "./status";

const { labels, messages } = nls;
const { labels: bills } = list;
const { actions } = confirmTexts.confirm;

/** Details that a payment's review shows, but that aren't sent. */
export interface AboutPayment {
  biller: Biller;
  /** Missing if the customer hasn't added the biller. */
  nickname?: string;
  /** The presented bill that is paid. */
  bill?: Bill;
  /** The amount that is debited, if the account is in another currency. */
  cost?: Amount;
  /** The top-up that was chosen. */
  plan?: string;
}

const planOf = async ({ billerId, planId }: BillerPaymentDetails) =>
  planId ? (await fetchRechargePlans(billerId!)).find(({ id }) => id === planId)?.description : undefined;

async function costOf({ paymentType, debitAccount, billAmount }: BillerPaymentDetails): Promise<Amount | undefined> {
  const { amount, currency } = billAmount ?? {};
  const { customURL = "demandDeposit", parser } = paymentSources[paymentType!];
  const source = (await fetchAccountList(customURL, undefined, parser)).find(({ id }) => id.value === debitAccount?.value);
  return source && source.currencyCode !== currency
    ? (await fetchPaymentQuote(amount!, currency!, source.currencyCode))?.debitAmount
    : undefined;
}

export async function aboutPayment(payment: BillerPaymentDetails): Promise<AboutPayment> {
  const { billerId, billerRegistrationId, billId } = payment;
  const [biller, registration, cost, plan] = await Promise.all([
    fetchBiller(billerId!),
    billerRegistrationId ? unlessFailed(() => fetchBillerRegistration(billerRegistrationId)) : undefined,
    unlessFailed(() => costOf(payment)),
    unlessFailed(() => planOf(payment)),
  ]);
  const { billerNickName: nickname, ebill } = registration ?? {};
  return { biller, nickname, bill: ebill?.billId === billId ? ebill : undefined, cost, plan };
}

/** Returns what a bill costs today, if the payment was requested on an earlier day and for another amount. */
function amountDue({ paymentDate, billAmount }: BillerPaymentDetails, bill: Bill | undefined): Amount | undefined {
  if (!bill || dayOf(paymentDate!) >= getDate("ISO_DATE")) return undefined;
  const due = (isOverdue({ ebill: bill }) && bill.latePayBillAmount) || bill.totalAmount;
  return due.amount === billAmount?.amount ? undefined : due;
}

/** Returns the rows of a payment's review, for its maker and its approver. */
export const paymentRows = (payment: BillerPaymentDetails, { biller, nickname, bill, cost, plan }: AboutPayment): SectionedRows => [
  { label: labels.billerCategory, value: payment.category },
  { label: labels.billerLocation, value: payment.location },
  { label: labels.billerName, value: biller.name },
  { label: labels.billerNickname, value: nickname },
  { label: labels.customerName, value: payment.customerName },
  ...relationshipRows(payment.billPaymentRelDetails, biller),
  { label: bills.billNumber, value: bill?.billNumber },
  { label: bills.billDate, value: bill?.billDate },
  { label: bills.billDueDate, value: bill?.dueDate },
  { label: labels.plan, value: plan },
  { label: accountTexts.paymentMethod, value: payment.paymentType && labels[payment.paymentType] },
  { label: labels.billerAccount, value: payment.debitAccount as Identifier },
  { label: labels.expiryDate, value: payment.cardExpiryDate },
  {
    label: biller.type === "RECHARGE" ? labels.rechargeAmount : labels.billAmount,
    value: payment.billAmount as Amount,
    main: true,
  },
  { label: bills.amountDue, value: amountDue(payment, bill), main: true },
  { label: review.paymentDetails.total, value: cost },
  { label: payment.payLater === "true" ? quick.messages.scheduledDate : labels.paymentDate, value: payment.paymentDate },
];

/** True if a payment is still to be made on a later day. If that day came while the payment awaited approval, the bank pays at once. */
export const isPlanned = ({ payLater, paymentDate }: BillerPaymentDetails): boolean =>
  payLater === "true" && dayOf(paymentDate!) > getDate("ISO_DATE");

/**
 * Returns the details of a paid bill for the confirmation. The payment date is the day on which the bank has paid, as the payment may have
 * awaited approval.
 */
export const paidToday = (
  payment: BillerPaymentDetails,
  about: AboutPayment,
  { billPayment: paid }: PaidBill,
): Pick<Confirmation, "confirmScreenDetails"> => ({
  confirmScreenDetails: paymentRows({ ...payment, payLater: "false", paymentDate: paid?.paymentDate ?? getDate("ISO_DATE") }, about),
});

const billFollowUps: FollowUp[] = [{ label: actions.payAnotherBill, opens: "quick-bill-payment" }, viewBills];

/** Offers to save a bill that was paid from an account as a favourite. */
export const paidFromAccount = (referenceNumber: string): Confirmation => ({ actions: [saveFavourite(referenceNumber)] });

/** The confirmation of a payment on a later day, which isn't made yet. */
export const paidLater: Confirmation = {
  pending: true,
  successMessage: { AUTO_AUTH: confirmationMsg.AUTO_AUTH },
  statusMessages: { AUTO_AUTH: history.paymentStatus.PND },
};

/** The message and the links of the confirmation after a payment. */
export const billOutcome = { messages: { AUTO_AUTH: messages.paymentSuccessMessage }, followUps: billFollowUps };
