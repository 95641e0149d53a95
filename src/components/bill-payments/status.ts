import { dayOf, getDate } from "@/base-models/dates";
import type { BillerRegistration } from "@/records/biller-registrations";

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

type BillStatus = "OVERDUE" | "AUTOPAY" | "SCHEDULEDPAY";

/** What stands beside a biller in the lists. */
export function billStatus(registration: BillerRegistration): BillStatus | undefined {
  const { registrationStatus, billerType, autopay } = registration;
  if (registrationStatus !== "APPROVED") return undefined;
  if (isOverdue(registration)) return "OVERDUE";
  if (autopay && billerType.startsWith("PRESENTMENT")) return "AUTOPAY";
  return billerType !== "PRESENTMENT" && isScheduled(registration) ? "SCHEDULEDPAY" : undefined;
}
