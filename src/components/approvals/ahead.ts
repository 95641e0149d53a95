import { dayOf, getDate } from "@/base-models/dates";
import type { Transaction } from "@/records/transactions";

/** The members that say what has happened to a request, with any others that are known. */
export type TransactionState = Pick<Transaction, "approvalDetails" | "processingDetails"> & Partial<Transaction>;

/**
 * True if an approved request isn't completed yet: the bank is still processing it, or will carry it out on a later day. On that day
 * itself, this is still so if the bank's last step is from an earlier day.
 */
export function isAhead(transaction: TransactionState): boolean {
  const { approvalDetails, processingDetails, valueDate, steps = [] } = transaction;
  if (approvalDetails.status !== "APPROVED" || processingDetails.status === "F") return false;
  if (processingDetails.status === "P") return true;
  if (!valueDate) return false;
  const [day, today] = [dayOf(valueDate), getDate("ISO_DATE")];
  const taken = steps.findLast(({ action }) => action === "PROCESS");
  return day > today || (day === today && !!taken && dayOf(taken.date) < day);
}
