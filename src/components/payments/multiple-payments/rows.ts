import { getDate } from "@/framework/base-models/dates";
import type { Row } from "@/framework/elements/api/display/rows";
import { local } from "../payments";
import { nls } from "./review-multiple-payments.texts";
import type { Transfer } from "./view-model";

const { moneytransfer: labels } = nls;

export const rowsOfTransfer = ({ target, from, amount, startDate, when }: Transfer): Row[] => [
  { label: labels.recipient, value: target?.label },
  { label: labels.accountNumber, value: target?.payee?.accountNumber },
  { label: labels.transferfrom, value: from?.id },
  { label: labels.amount, value: { amount: amount!, currency: local } },
  { label: nls.label.valueDate, value: when === "now" ? getDate() : startDate },
];
