import { bundle } from "@/resources/bundle";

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
      PENDING: "A payment of {amount} waits for approval.",
    },
    byAnother: {
      paid: "Somebody else has paid this order already. Nothing was debited from your account.",
      waiting: "Somebody else is paying this order: his payment waits for approval. Nothing was debited from your account.",
    },
    barred: "You can't pay for your company. Please leave it to a colleague who makes its payments. Nothing was debited.",
    external: "External reference number is {number}",
  },
});
