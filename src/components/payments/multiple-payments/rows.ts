import { getDate } from "@/base-models/dates";
import { localCurrency } from "@/base-models/money";
import type { Row } from "@/framework/elements/api/display/rows";
import type { Payment } from "@/records/payments";
import { costRateText } from "../payments-money-transfer/cost";
import { nls as transferTexts } from "../payments-money-transfer/review-payment.texts";
import { nls } from "./review-multiple-payments.texts";
import type { Transfer } from "./view-model";

const { moneytransfer: labels } = nls;

const rateOf = (cost?: Pick<Payment, "exchangeRate" | "amount" | "debitAmount">) =>
  cost?.exchangeRate && costRateText(cost.exchangeRate, cost.amount, cost.debitAmount);

export const rowsOfTransfer = ({ target, from, amount, startDate, when, quote: { value: cost }, made, remarks }: Transfer): Row[] => [
  { label: labels.recipient, value: target?.label },
  { label: labels.accountNumber, value: target?.payee?.accountNumber },
  { label: labels.transferfrom, value: from?.id },
  { label: labels.amount, value: { amount: amount!, currency: localCurrency() } },
  { label: transferTexts.paymentDetails.exchangeRate, value: rateOf(cost ?? made) },
  { label: transferTexts.paymentDetails.total, value: (cost ?? made)?.debitAmount },
  { label: nls.label.valueDate, value: when === "now" ? getDate() : startDate },
  { label: transferTexts.paymentDetails.note, value: remarks },
];
