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
    done: "Done",
    pay: "Pay",
    paid: "A payment of {amount} has been made.",
    external: "External reference number is {number}",
  },
});
