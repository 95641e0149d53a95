/*
 * Holds the texts for the details of an upcoming payment and for the review before it is
 * cancelled. The screen chooses by frequency: the `stopAll` texts are for a series, while
 * `transactionName`, `reviewHeaderMsg` and `alt` are for a single payment.
 */
import { bundle } from "@/resources/bundle";

/**
 * `{n}` in two of the texts is a placeholder that the screen fills through `format`, so it has to
 * keep that name.
 */
export const nls = bundle("review-scheduled-payments", {
  reviewUpcomingPayments: {
    header: "Upcoming Payment Details",
    reviewHeaderMsg: "You initiated a request to Delete Upcoming Payment. Please review details before you confirm!",
    transactionName: "Delete Upcoming Payment",
    repeatTransaction: "Repeat Transaction",
    repeatTransactionTitle: "Click here to Repeat the particular transaction",
    setSIAlt: "Set Repeat Transfer",
    setSITitle: "Click to set repeat transfer",
    alt: "Click to Cancel Upcoming Payment",
    repeatmsgdays: "Every {n} days",
    repeatmsgmonths: "Every {n} months",
    repeatmsgday: "Every day",
    repeatmsgmonth: "Every month",
    repeatmsgyear: "Every year",
    dealId: "Deal Id",
    accountNumber: "Account Number",
    beneficiaryName: "Beneficiary Name",
    branch: "Branch",
    fromAccount: "From Account",
    startDate: "Start Date",
    endDate: "End Date",
    transferon: "Transfer When",
    /** For repeated transfers. */
    stopAll: "Stop All Payments",
    stopAllTitle: "Click to end the standing instruction",
    stopAllHeader:
      "This stops the whole standing instruction: the next payment and all later ones. Please review details before you confirm!",
    stopAllName: "Stop Standing Instruction",
  },
});
