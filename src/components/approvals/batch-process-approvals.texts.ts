/*
 * Wording for deciding on several transactions at once: the buttons, the dialog and the messages
 * about the result.
 */
import { bundle } from "@/resources/bundle";

/**
 * The endings APPROVE, REJECT and MODIFY must equal the decision values, since the dialog builds
 * these keys from the chosen action. Placeholders in braces are filled in by name, so a
 * translation has to keep them unchanged.
 */
export const nls = bundle("batch-process-approvals", {
  batchProcessApprovals: {
    approve: "Approve",
    reject: "Reject",
    modify: "Request for Modification",
    header: "{nature} Transactions Approval",
    selectedTransactions: "Selected Transactions ({count})",
    remarks: "Remarks (Optional)",
    approvalComment: "Approval Comment",
    rejectionComment: "Rejection comment",
    allSuccessText_APPROVE: "{successCount} Transaction(s) successfully approved",
    allSuccessText_REJECT: "{successCount} Transaction(s) successfully rejected",
    allSuccessText_MODIFY: "{successCount} Transaction(s) successfully sent back for modification",
    someSuccessText_APPROVE: "{successCount} Transaction(s) successfully approved, {failureCount} transaction(s) failed",
    someSuccessText_REJECT: "{successCount} Transaction(s) successfully rejected, {failureCount} transaction(s) failed",
    someSuccessText_MODIFY: "{successCount} Transaction(s) successfully sent back for modification, {failureCount} transaction(s) failed",
    askedBefore: "Possible duplicates",
    valueDates: "The Transaction Ids that Value dates are going to change",
  },
});
