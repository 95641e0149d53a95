/*
 * Texts for the request to replace a debit card.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("reissue-card", {
  transactionName: "Debit Card Re-Issue",
  reviewHeading1: "You initiated a request to reissue Debit Card. Please review details before you confirm!",
});
