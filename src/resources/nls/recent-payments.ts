/*
 * Texts for a short list of recent payments: its heading, the creator's name, the empty state and
 * a word for each status code.
 */
import { bundle } from "@/resources/bundle";

/**
 * APPROVED and COMPLETED both read "Processed", so the displayed word can't be mapped back to a
 * code.
 */
export const nls = bundle("recent-payments", {
  labels: {
    paymentHeader: "Last 5 Payments",
    status: "Status",
    createdBy: "{FName} {LName}",
    noData: "Payments Not Initiated Recently",
    subData: "Check this section once you make a payment",
  },
  status: {
    PENDING_APPROVAL: "In Progress",
    REJECTED: "Rejected",
    APPROVED: "Processed",
    INITIATED: "Initiated",
    COMPLETED: "Processed",
    EXPIRED: "Expired",
    MODIFICATION_REQUESTED: "Modification Requested",
  },
});
