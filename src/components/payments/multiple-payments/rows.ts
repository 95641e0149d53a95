/*
 * Turns one transfer into labelled rows, so that the form's summaries, the review and the
 * confirmation show the same details in the same order.
 */
import { getDate } from "@/base-models/dates";
import { localCurrency } from "@/base-models/money";
import type { Row } from "@/framework/elements/api/display/rows";
import { costRateText } from "../cost";
import { nls as review } from "../payments-money-transfer/review-payment.texts";
import type { ReadyTransfer } from "./ready-transfers";
import { nls } from "./review-multiple-payments.texts";

const { moneytransfer: labels } = nls;

/**
 * `made` isn't needed, so the form can pass transfers that the bank hasn't prepared yet. The
 * amount must have been entered, which holds for saved transfers. Without a cost, the values for
 * rate and debit amount are undefined, and those rows don't appear.
 */
export const rowsOfTransfer = ({ target, from, amount, startDate, when, cost, remarks }: Omit<ReadyTransfer, "made">): Row[] => [
  { label: labels.recipient, value: target?.label },
  { label: labels.accountNumber, value: target?.payee?.accountNumber },
  { label: labels.transferfrom, value: from?.id },
  { label: labels.amount, value: { amount: amount!, currency: localCurrency() } },
  {
    label: review.paymentDetails.exchangeRate,
    value: cost?.exchangeRate && costRateText(cost.exchangeRate, cost.amount, cost.debitAmount),
  },
  { label: review.paymentDetails.total, value: cost?.debitAmount },
  { label: nls.label.valueDate, value: when === "now" ? getDate() : startDate },
  { label: review.paymentDetails.note, value: remarks },
];
