/*
 * Holds the wording of the prepaid card screen, where cardError is what the required select field
 * says and none is its text for an empty list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("prepaid-card", {
  label: {
    header: "Manage Prepaid Card",
    selectCard: "Select a Card :",
    cardError: "Please Select a Card",
    viewSummary: "View Summary",
    cardNumber: "Card Number",
    cardStatus: "Card Status",
    cardHolderName: "Card Holder Name",
    emailId: "Email Id",
    totalCashLimit: "Total Cash Limit",
    totalCreditLimit: "Total Credit Limit",
    availableBalance: "Available Balance",
    none: "You have no prepaid card.",
  },
});
