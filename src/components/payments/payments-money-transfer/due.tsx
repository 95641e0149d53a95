import { Alert } from "@mantine/core";
import { useContext } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { Decided } from "@/framework/elements/api/forms/stored-review";
import type { Instruction } from "@/records/payments";
import { hasFailed } from "../payments";
import { nls } from "./review-payment.texts";

interface DueProps {
  /** The payment's day. */
  on: string;
  /** True if the payment was to be made on the day of the request: approvers who decide on that day needn't be told. */
  isForNow?: boolean;
}

/** Tells approvers that a payment whose day has come in the meantime is made as soon as it is approved. */
export function Due({ on, isForNow }: DueProps) {
  const isDecided = useContext(Decided);
  const today = getDate("ISO_DATE");
  if (isDecided || dayOf(on) > today || (isForNow && dayOf(on) === today)) return null;
  return <Alert color="yellow">{format(nls.due, { date: formatDate(on) })}</Alert>;
}

/** Says that a payment which is to be stopped was already made or has failed, as its day has come in the meantime. */
export function Paid({ by: { frequency, executions } }: { by: Instruction }) {
  const isDecided = useContext(Decided);
  const payment = executions?.[0];
  if (isDecided || frequency || !payment) return null;
  const text = format(hasFailed(payment) ? nls.unpaid : nls.paid, { date: formatDate(payment.valueDate) });
  return <Alert color="yellow">{joinTexts([text, payment.failureReason], " ")}</Alert>;
}
