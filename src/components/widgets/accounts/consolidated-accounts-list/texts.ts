/*
 * Holds the heading of the quick links and the labels and titles that the links refer to. The
 * bank's document names each text by a path, which `links.ts` resolves against `quickLinks` when
 * it builds the links.
 */
import { bundle } from "@/resources/bundle";

/**
 * The groups and keys below are part of the paths in the bank's document, e.g. `loans.repayment`
 * gives "Repayment", so they can't be renamed here alone. Paths have exactly two levels. A key
 * that doesn't exist gives an empty text, but a group must exist.
 */
export const nls = bundle("consolidated-accounts-list", {
  widgetHeading: "Quick Links",
  quickLinks: {
    casa: {
      stopUnblock: "Stop/Unblock Cheque",
      stopUnblockTitle: "Click to Stop/Unblock Cheque",
      chequeStatus: "Cheque Status Inquiry",
      chequeStatusTitle: "Click to Enquire Cheque Status",
      requestCheque: "Cheque Book Request",
      requestChequeTitle: "Click to Request for Cheque Book",
      statementRequest: "Statement Request",
      statementRequestTitle: "Click to Request for Statement",
    },
    td: {
      openTD: "New Deposit",
      openTDTitle: "Click to initiate a new Deposit",
      topUp: "Top Up",
      topUpTitle: "Click to Top Up",
      partFull: "Redemption",
      partFullTitle: "Click to Redeem",
      statementRequest: "Statement Request",
      redemptionInquiry: "Redemption Inquiry",
      topUpInquiry: "Top Up Inquiry",
      editMaturity: "Edit Maturity Instruction",
      editMaturityTitle: "Click to Edit Maturity Instruction",
    },
    loans: {
      schedule: "Schedule Inquiry",
      scheduleTitle: "Click to schedule Your Loan payment",
      repayment: "Repayment",
      repaymentTitle: "Click to Repay Your Loan",
      disbursement: "Disbursement Inquiry",
      disbursementTitle: "Click for disbursement of Loan",
      statementRequest: "Statement Request",
    },
    creditcards: {
      requestPin: "Request Pin",
      blockCard: "Block Card",
      miniStatement: "Mini Statement",
      serviceRequest: "Service Request",
      cancelCard: "Cancel Card",
    },
  },
});
