/*
 * Holds the texts for paying a merchant's order, including the notice for users who can't pay.
 * Names in braces are filled in by format, so a text and its caller must agree on them:
 * {merchant}, {amount} and {number}.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of outcomes and told are the ways in which an order can end; the last step looks its
 * texts up by them, so a new ending needs an entry in both.
 */
export const nls = bundle("external-payment", {
  epi: {
    header: "Complete Payment",
    initiated: "You initiated a payment for {merchant}.",
    check: "You initiated a payment for {merchant}. Please review details before you confirm!",
    reference: "Reference Id",
    account: "Select Account",
    from: "Account",
    amount: "Amount",
    charge: "Service Charge",
    total: "Total Amount",
    review: "Review",
    pay: "Pay",
    cancel: "Cancel",
    cancelPayment: "Are you sure you want to cancel the transaction?",
    done: "Done",
    outcomes: { SUCCESS: "Successful!", CANCELLED: "Cancelled", PENDING: "Pending for Approval" },
    told: {
      SUCCESS: "A payment of {amount} has been made.",
      CANCELLED: "A payment of {amount} was cancelled. Nothing was debited.",
      PENDING: "A payment of {amount} awaits approval.",
    },
    byAnother: {
      paid: "Someone else has already paid this order. Your account was not debited.",
      waiting: "Someone else's payment for this order awaits approval. Your account was not debited.",
    },
    barred: "You can't make payments for your company. Please ask a colleague who can. Nothing was debited.",
    external: "External reference number is {number}",
  },
});
