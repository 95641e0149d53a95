import { dayOf, getDate } from "@/base-models/dates";
import type { Transaction } from "@/records/transactions";

/**
 * Whether what was approved goes on, or is only to be carried out on a later day, though the bank has taken it. On that day itself it still is, as long as the
 * bank tells only of when it took it.
 */
export function isAhead(transaction: Pick<Transaction, "approvalDetails" | "processingDetails"> & Partial<Transaction>): boolean {
  const { approvalDetails, processingDetails, valueDate, steps = [] } = transaction;
  if (approvalDetails.status !== "APPROVED" || processingDetails.status === "F") return false;
  if (processingDetails.status === "P") return true;
  if (!valueDate) return false;
  const [day, today] = [dayOf(valueDate), getDate("ISO_DATE")];
  const taken = steps.findLast(({ action }) => action === "PROCESS");
  return day > today || (day === today && !!taken && dayOf(taken.date) < day);
}
