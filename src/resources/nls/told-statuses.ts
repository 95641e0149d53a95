import { bundle } from "@/resources/bundle";

const nls = bundle("told-statuses", {
  Active: "Active",
  Expired: "Expired",
  Closed: "Closed",
  Pending: "Pending",
  "Pending Deletion": "Pending Deletion",
  Deleted: "Deleted",
  Raised: "Raised",
  Accepted: "Accepted",
  Rejected: "Rejected",
  Cancelled: "Cancelled",
  Financed: "Financed",
  "Partially Financed": "Partially Financed",
  Unpaid: "Unpaid",
  "Partially Paid": "Partially Paid",
  Paid: "Paid",
  Overdue: "Overdue",
  Repaid: "Repaid",
  Unauthorized: "Unauthorized",
  Verified: "Verified",
});

/** Translates a status that the bank returns as a word instead of a code. A word without a translation stays as it is. */
export const toldStatus = (word: string): string => (nls as Record<string, string>)[word] ?? word;
