/*
 * Texts for the journey of a transaction; format fills the placeholders in braces, and the keys of
 * "decided" must equal the action codes that Journey looks up.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("transaction-journey", {
  transactionJourney: {
    heading: "Transaction Journey",
    referenceNo: "Reference No : {ref}",
    initiate: "Initiation",
    approve: "Approval",
    process: "Completion",
    decided: { APPROVE: "Approved", REJECT: "Rejected", MODIFY: "Modification Requested" },
    processed: "Processed",
    failed: "Failed At Host",
    pending: "Execution Pending",
    replaced: "Sent Again",
    name: "{firstName} {middleName} {lastName}",
  },
});
