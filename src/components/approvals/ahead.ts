import { dayOf, getDate } from "@/base-models/dates";
import type { Transaction } from "@/records/transactions";

/** Whether what was approved is only to be carried out on a later day, though the bank has taken it. */
export const isAhead = ({
  approvalDetails,
  processingDetails,
  valueDate,
}: Pick<Transaction, "approvalDetails" | "processingDetails"> & Partial<Transaction>): boolean =>
  approvalDetails.status === "APPROVED" && processingDetails.status !== "F" && !!valueDate && dayOf(valueDate) > getDate("ISO_DATE");
