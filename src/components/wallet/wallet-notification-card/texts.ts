/*
 * Texts of the card for a requested payment; `{name}` is replaced by the requesting holder.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-notification-card", {
  requested: "{name} has requested",
  insufficient: "Insufficient funds to honor the transaction.",
  pay: "Pay",
  decline: "Decline",
  declineQuestion: "Do you really want to decline this request?",
});
