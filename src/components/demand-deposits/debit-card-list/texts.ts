/*
 * Holds the wording for the card list and its tiles; {cardNo} stands for the card number that the
 * tile fills in.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-list", {
  header: {
    header: "Debit Cards",
    applyDebitCard: "Apply for New Debit Card",
    noCards: "No cards to display",
    cardTitle: "Details for Debit card {cardNo}",
    cardAlt: "Click to see details for Debit card {cardNo}",
    manageCard: "Manage Card",
    noActiveCards: "No Active/Blocked Cards.",
    selectAccount: "Select Account",
  },
});
