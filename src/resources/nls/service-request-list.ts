/*
 * Texts for a list of service requests. Request types and statuses are keyed by code, next to the
 * labels of the list itself.
 */
import { bundle } from "@/framework/nls";

/**
 * Two groups mix a label with codes: description.description is the label "Description" and
 * status.status is "Status", while their sibling keys are codes, such as PE for "Pending". Code
 * that goes through either group as a list of choices has to leave the label out.
 */
export const nls = bundle("service-request-list", {
  serviceRequest: {
    header: "Service Request",
    date: "Date",
    refNo: "Reference Number",
    noteReview: "Note",
    description: {
      description: "Description",
      CREDIT_CARD_HOTLISTING: "Credit Card Hotlisting",
      CREDIT_CARD_SUPPLIMENTARY: "Credit Card Supplementary",
      CREDIT_CARD_SET_CREDENTIAL: "Credit Card Set Credential",
      UPDATE_CARD_LIMIT: "Update Card Limit",
      REPLACE_CARD: "Replace Card",
      CREDIT_CARD_STATEMENT_DISPUTE: "Credit Card Statement Dispute",
      UPDATE_BILL_CYCLE: "Update Bill Cycle",
      UPDATE_AUTO_REPAYMENT: "Update Auto Repayment",
      REGISTER_AUTO_REPAYMENT: "Register Auto Repayment",
      DEREGISTER_AUTO_REPAYMENT: "De-register Auto Repayment",
      ACTIVATE_CARD: "Activate Card",
      DEACTIVATE_CARD: "Deactivate Card",
      HOTLIST_CARD: "Hotlist Card",
      CANCEL_CARD: "Cancel Card",
      DEBIT_CARD_PIN: "Debit Card Pin",
      APPLY_DEBIT_CARD: "Apply Debit Card",
      LOAN_TOP_UP: "Loan Top Up",
      ACTIVATE_DEBIT_CARD: "Activate Debit Card",
      REPLACE_DEBIT_CARD: "Replace Debit Card",
    },
    status: {
      status: "Status",
      PE: "Pending",
      CO: "Complete",
      CA: "Cancel",
    },
  },
});
