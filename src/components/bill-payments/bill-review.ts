import { saveFavourite } from "@/components/payments/favorites/save-favourite";
import { nls as transfer } from "@/components/payments/payments-money-transfer/review-payment.texts";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { Confirmation, FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import type { Bill } from "@/records/biller-registrations";
import { type Biller, fetchRechargePlans } from "@/records/billers";
import type { Amount } from "@/records/values";
import { nls as sources } from "@/resources/nls/account-input";
import { nls as confirm } from "@/resources/nls/confirm-screen";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";
import { relationshipRows } from "./identifiers";
import { nls as list } from "./manage-bill-payments.texts";
import { nls as history } from "./payment-history.texts";
import { nls as quick } from "./quick-payments.texts";
import { nls } from "./register-biller.texts";
import { viewBills } from "./remove-biller";

const { labels, messages } = nls;
const { labels: bills } = list;
const { actions } = confirm.confirm;

export interface PaymentRequest {
  payment: BillerPaymentDetails;
  biller: Biller;
  /** Of a biller that the customer has added. */
  nickname?: string;
  /** The presented bill that is paid. */
  bill?: Bill;
  /** What leaves the account, where that is kept in another currency. */
  cost?: Amount;
  /** The top-up that was chosen. */
  plan?: string;
}

/** What a plan is called. The payment holds without it, too. */
export async function planOf({ billerId, planId }: Pick<BillerPaymentDetails, "billerId" | "planId">): Promise<string | undefined> {
  if (!planId) return undefined;
  const plans = await unlessFailed(() => fetchRechargePlans(billerId!));
  return plans?.find(({ id }) => id === planId)?.description;
}

/** A payment as its maker and its approver see it. */
export const paymentRows = ({ payment, biller, nickname, bill, cost, plan }: PaymentRequest): SectionedRows => [
  { label: labels.billerName, value: biller.name },
  { label: labels.billerNickname, value: nickname },
  ...relationshipRows(payment.billPaymentRelDetails, biller),
  { label: bills.billNumber, value: bill?.billNumber },
  { label: bills.billDate, value: bill?.billDate?.slice(0, 10) },
  { label: labels.plan, value: plan },
  { label: sources.paymentMethod, value: payment.paymentType && labels[payment.paymentType] },
  { label: labels.billerAccount, value: payment.debitAccount.displayValue },
  {
    label: biller.type === "RECHARGE" ? labels.rechargeAmount : labels.billAmount,
    value: payment.billAmount as Amount,
  },
  { label: transfer.paymentDetails.total, value: cost },
  { label: payment.payLater === "true" ? quick.messages.scheduledDate : labels.paymentDate, value: payment.paymentDate?.slice(0, 10) },
];

const goingOn: FollowUp[] = [
  { label: actions.payAnotherBill, onClick: ({ dashboard }) => dashboard.loadComponent("quick-bill-payment") },
  viewBills,
];

/** A bill that was paid from an account can be kept as a favourite, to be paid again. */
export const paidFromAccount = (referenceNumber: string): Confirmation => ({ actions: [saveFavourite(referenceNumber), ...goingOn] });

/** Nothing is paid yet. */
export const paidLater: Confirmation = {
  successMessage: { AUTO_AUTH: confirmationMsg.AUTO_AUTH },
  statusMessages: { AUTO_AUTH: history.paymentStatus.PND },
  actions: goingOn,
};

/** What the confirm screen says of a payment, and offers after it. */
export const billOutcome = { messages: { AUTO_AUTH: messages.paymentSuccessMessage }, confirmation: { actions: goingOn } };
