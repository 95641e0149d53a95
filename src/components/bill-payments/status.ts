import { dayOf, getDate } from "@/base-models/dates";
import type { Bill, BillerRegistration } from "@/records/biller-registrations";

type Dated = Pick<BillerRegistration, "autopayInstructions" | "schedulePayment">;

const today = () => getDate("ISO_DATE");

/** A schedule is in force until its last payment: that of the last day, or the only one. */
export function isScheduled({ schedulePayment, autopayInstructions }: Dated): boolean {
  const { frequency, startDate, endDate } = autopayInstructions ?? {};
  const last = frequency === "ONE_TIME" ? startDate : endDate;
  return schedulePayment && !(last && dayOf(last) < today());
}

/** A bill that is due today isn't overdue. */
export const isOverdue = ({ ebill }: Pick<BillerRegistration, "ebill">): boolean => !!ebill && dayOf(ebill.dueDate) < today();

/** An auto pay leaves such a bill to its customer. */
export const isAboveLimit = (limit: number | null | undefined, bill?: Bill): bill is Bill =>
  !!limit && !!bill && bill.totalAmount.amount > limit;

/** Whether the present bill, or the next one, is paid without its customer. */
export const isPaidByItself = ({ autopay, autopayInstructions, ebill }: BillerRegistration): boolean =>
  autopay && !isAboveLimit(autopayInstructions?.limitAmount?.amount, ebill);

type BillStatus = "OVERDUE" | "AUTOPAY" | "SCHEDULEDPAY";

/** What stands beside a biller in the lists. */
export function billStatus(registration: BillerRegistration): BillStatus | undefined {
  const { registrationStatus, billerType } = registration;
  if (registrationStatus !== "APPROVED") return undefined;
  if (isOverdue(registration)) return "OVERDUE";
  if (isPaidByItself(registration) && billerType.startsWith("PRESENTMENT")) return "AUTOPAY";
  return billerType !== "PRESENTMENT" && isScheduled(registration) ? "SCHEDULEDPAY" : undefined;
}
