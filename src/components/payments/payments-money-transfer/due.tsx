import { Alert } from "@mantine/core";
import { useContext } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { rounded } from "@/base-models/money";
import { valueAsText } from "@/framework/elements/api/display/value";
import { Decided } from "@/framework/elements/api/forms/stored-review";
import type { Instruction } from "@/records/payments";
import { intervals } from "../intervals";
import { hasFailed } from "../payments";
import { nls } from "./review-payment.texts";

interface DueProps {
  date: string;
  /** True if the payment was to be made on the day of the request: approvers who decide on that day needn't be told. */
  isForNow?: boolean;
  /** The instruction, if the payment is repeated: all payments whose day has come are then made. */
  by?: Instruction;
}

/** Returns how many payments of an instruction have fallen due. */
function countDue({ frequency, startDate, endDate, instances = Infinity }: Instruction): number {
  const [add, step] = intervals[frequency!];
  const isDue = (day: string) => day <= getDate("ISO_DATE") && !(endDate && day > dayOf(endDate));
  let count = 0;
  while (count < instances && isDue(add(startDate, step * count))) count++;
  return count;
}

/** Tells approvers that a payment whose day has come in the meantime is made as soon as it is approved. */
export function Due({ date, isForNow, by }: DueProps) {
  const isDecided = useContext(Decided);
  const today = getDate("ISO_DATE");
  if (isDecided || dayOf(date) > today || (isForNow && dayOf(date) === today)) return null;
  const count = by?.frequency ? countDue(by) : 1;
  const amount = count > 1 && valueAsText({ ...by!.amount, amount: rounded(by!.amount.amount * count, by!.amount.currency) });
  return <Alert color="yellow">{format(amount ? nls.allDue : nls.due, { date: formatDate(date), count, amount })}</Alert>;
}

/** Says that a payment which is to be stopped was already made or has failed, as its day has come in the meantime. */
export function Paid({ by: { frequency, executions } }: { by: Instruction }) {
  const isDecided = useContext(Decided);
  const payment = executions?.[0];
  if (isDecided || frequency || !payment) return null;
  const text = format(hasFailed(payment) ? nls.unpaid : nls.paid, { date: formatDate(payment.valueDate) });
  return <Alert color="yellow">{joinTexts([text, payment.failureReason], " ")}</Alert>;
}
