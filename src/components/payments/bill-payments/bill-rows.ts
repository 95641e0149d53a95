import type { Amount, Identifier } from "@/base-models/values";
import type { AboutPayment } from "@/components/bill-payments/bill-review";
import { nls as list } from "@/components/bill-payments/manage-bill-payments.texts";
import { nls as billers } from "@/components/bill-payments/register-biller.texts";
import type { Row } from "@/framework/elements/api/display/rows";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import { nls as review } from "../payments-money-transfer/review-payment.texts";
import { nls } from "./texts";

/** Review rows of a bill payment: the amount, the account that pays, and the bill. */
export const billRows = (payment: BillerPaymentDetails, { bill, cost, plan }: AboutPayment): Row[] => [
  { label: nls.relationshipNo, value: payment.billPaymentRelDetails?.map(({ value }) => value) },
  { label: billers.labels.plan, value: plan },
  { label: nls.amount, value: payment.billAmount as Amount },
  { label: review.paymentDetails.total, value: cost },
  { label: nls.payFrom, value: payment.debitAccount as Identifier },
  { label: nls.billNumber, value: bill?.billNumber },
  { label: nls.billDate, value: bill?.billDate },
  { label: list.labels.billDueDate, value: bill?.dueDate },
];
