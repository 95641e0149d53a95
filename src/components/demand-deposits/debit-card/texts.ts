/*
 * Holds the wording for the table of cards that can be blocked or unblocked, with its column
 * labels, actions and questions.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card", {
  debitCard: {
    validityFrom: "Validity From",
    validityTo: "Validity To",
    blockCard: "Block/Unblock",
    manageCard: "Manage Card",
    transactionName: "Unblock Debit Card",
    header: "Block/Unblock Cards",
    blockMassege: "Do you want to block the card?",
    unBlockMassege: "Are you sure you want to Unblock card?",
    resetPin: "Reset PIN",
  },
});
