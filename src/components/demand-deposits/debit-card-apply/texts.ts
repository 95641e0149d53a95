/*
 * Holds the texts for requesting a new debit card, from the form's labels to the message after
 * filing.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-apply", {
  embossedName: "Name on Card",
  reason: "Specify Reason",
  accountNumber: "Account Number",
  reviewHeading: "You initiated a request for New Debit Card. Please review details before you confirm!",
  transactionName: "New Debit Card",
  applyDebitConfirm: "Your new debit card will be delivered at the desired location!",
});
