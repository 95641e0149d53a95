/*
 * Holds the labels and messages of the form for new card limits. `cannotExceed` is the beginning
 * of a sentence: the form adds the formatted maximum to it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("limits-cc", {
  cardLimit: {
    cardHeading: "Update Card Limit",
    currentCreditLimit: "Current Credit Limit",
    newCreditLimit: "New Credit Limit",
    currentCashLimit: "Current Cash Limit",
    newCashLimit: "New Cash Limit",
    cannotExceed: "Cannot exceed",
    atLeastOne: "Enter a new credit limit, a new cash limit or both.",
    transactionName: "Limits Update",
    transactionMessage: "Your request to update card limit has been submitted.",
    creditUpdated: "Your credit limit has been updated.",
    cashUpdated: "Your cash limit has been updated.",
  },
});
