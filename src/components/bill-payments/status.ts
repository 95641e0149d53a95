import { dayOf, getDate } from "@/base-models/dates";
import type { Bill, BillerRegistration } from "@/records/biller-registrations";

type Instructed = Pick<BillerRegistration, "autopayInstructions">;

const today = () => getDate("ISO_DATE");

/**
 * False if the account or card for automatic payments can't be used, e.g. because the card is blocked, if only for a time. The bank then
 * omits its key.
 */
export const hasSource = ({ autopayInstructions }: Instructed): boolean =>
  !autopayInstructions?.debitAccount || !!autopayInstructions.debitAccount.value;

/** True if scheduled payments are still active, i.e. they have a source, and the last or only payment hasn't passed. */
export function isScheduled(registration: Instructed & Pick<BillerRegistration, "schedulePayment">): boolean {
  const { frequency, startDate, endDate } = registration.autopayInstructions ?? {};
  const last = frequency === "ONE_TIME" ? startDate : endDate;
  return registration.schedulePayment && hasSource(registration) && !(last && dayOf(last) < today());
}

/** True if a bill's due date has passed. A bill that is due today isn't overdue. */
export const isOverdue = ({ ebill }: Pick<BillerRegistration, "ebill">): boolean => !!ebill && dayOf(ebill.dueDate) < today();

/** True if a bill exceeds the limit for auto pay, so that the customer has to pay it. */
export const isAboveLimit = (limit: number | null | undefined, bill?: Bill): bill is Bill =>
  !!limit && !!bill && bill.totalAmount.amount > limit;

/** True if auto pay will pay the current bill or, if there is none, the next one. */
export const isPaidByItself = (registration: BillerRegistration): boolean =>
  registration.autopay &&
  hasSource(registration) &&
  !isAboveLimit(registration.autopayInstructions?.limitAmount?.amount, registration.ebill);

type BillStatus = "OVERDUE" | "AUTOPAY" | "SCHEDULEDPAY";

/** Returns the status that lists show next to a biller. Undefined if there is nothing to show. */
export function billStatus(registration: BillerRegistration): BillStatus | undefined {
  const { registrationStatus, billerType } = registration;
  if (registrationStatus !== "APPROVED") return undefined;
  if (isOverdue(registration)) return "OVERDUE";
  if (isPaidByItself(registration) && billerType.startsWith("PRESENTMENT")) return "AUTOPAY";
  return billerType !== "PRESENTMENT" && isScheduled(registration) ? "SCHEDULEDPAY" : undefined;
}
