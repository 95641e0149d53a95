import { Alert } from "@mantine/core";
import { useContext } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, inLine } from "@/base-models/formatters";
import { Decided } from "@/framework/elements/api/forms/stored-review";
import type { Instruction } from "@/records/payments";
import { hasFailed } from "../payments";
import { nls } from "./review-payment.texts";

/** Tells whoever decides on a payment whose day has come meanwhile that nothing waits any more then. */
export function Due({ on }: { on: string }) {
  const isDecided = useContext(Decided);
  if (isDecided || dayOf(on) > getDate("ISO_DATE")) return null;
  return <Alert color="yellow">{format(nls.due, { date: formatDate(on) })}</Alert>;
}

/** Tells whoever decides whether a payment is still made that its day has come meanwhile. */
export function Paid({ by: { frequency, executions } }: { by: Instruction }) {
  const isDecided = useContext(Decided);
  const payment = executions?.[0];
  if (isDecided || frequency || !payment) return null;
  const text = format(hasFailed(payment) ? nls.unpaid : nls.paid, { date: formatDate(payment.valueDate) });
  return <Alert color="yellow">{inLine([text, payment.failureReason], " ")}</Alert>;
}
