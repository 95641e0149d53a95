import { dayOf, getDate } from "@/base-models/dates";
import type { Bill, BillerRegistration } from "@/records/biller-registrations";

type Dated = Pick<BillerRegistration, "autopayInstructions" | "schedulePayment">;

const today = () => getDate("ISO_DATE");

/** True if scheduled payments are still active, i.e. the last or only payment hasn't passed. */
export function isScheduled({ schedulePayment, autopayInstructions }: Dated): boolean {
  const { frequency, startDate, endDate } = autopayInstructions ?? {};
  const last = frequency === "ONE_TIME" ? startDate : endDate;
  return schedulePayment && !(last && dayOf(last) < today());
}

/** True if a bill's due date has passed. A bill that is due today isn't overdue. */
export const isOverdue = ({ ebill }: Pick<BillerRegistration, "ebill">): boolean => !!ebill && dayOf(ebill.dueDate) < today();

/** True if a bill exceeds the limit for auto pay, so that the customer has to pay it. */
export const isAboveLimit = (limit: number | null | undefined, bill?: Bill): bill is Bill =>
  !!limit && !!bill && bill.totalAmount.amount > limit;

/** True if auto pay will pay the current bill or, if there is none, the next one. */
export const isPaidByItself = ({ autopay, autopayInstructions, ebill }: BillerRegistration): boolean =>
  autopay && !isAboveLimit(autopayInstructions?.limitAmount?.amount, ebill);

type BillStatus = "OVERDUE" | "AUTOPAY" | "SCHEDULEDPAY";

/** Returns the status that lists show next to a biller. Undefined if there is nothing to show. */
export function billStatus(registration: BillerRegistration): BillStatus | undefined {
  const { registrationStatus, billerType } = registration;
  if (registrationStatus !== "APPROVED") return undefined;
  if (isOverdue(registration)) return "OVERDUE";
  if (isPaidByItself(registration) && billerType.startsWith("PRESENTMENT")) return "AUTOPAY";
  return billerType !== "PRESENTMENT" && isScheduled(registration) ? "SCHEDULEDPAY" : undefined;
}
