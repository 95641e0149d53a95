/*
 * Holds the wording for a PIN request: its heading, the review banner, the transaction name and
 * the confirmation.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-pin-request", {
  reviewHeader: "You initiated a Debit Card PIN request. Please review details before you confirm!",
  debitCardPinRequest: "Debit Card Pin Request",
  transactionName: "Debit Card Request Pin",
  requestPinConfirm: "Your new PIN will be delivered at the desired location!",
});
