/*
 * Holds the texts of the card limits flow. Its eight channel keys must equal the flow's names,
 * since labels are looked up there as nls[name].
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-debit-card-limits", {
  txnFail: "We couldn't change the limits. Please try again later.",
  cardLimits: "Debit Card Limits",
  domAtm: "Domestic Cash Withdrawal Limit",
  domPos: "Domestic Point of Sale Limit",
  domEcom: "Domestic e-Commerce Limit",
  domConless: "Domestic Contactless Limit",
  intlAtm: "International Cash Withdrawal Limit",
  intlPos: "International Point of Sale Limit",
  intlEcom: "International e-Commerce Limit",
  intlConless: "International Contactless Limit",
});
