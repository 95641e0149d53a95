/*
 * Labels of the payment form. The keys of `methods` are also the values of a payment's `method`,
 * and all but OWN are posted as `merchantCode`.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("gateway", {
  paymentMethod: "Payment Method",
  methods: {
    CC: "Credit Card",
    DC: "Debit Card",
    NB: "Net Banking",
    AGG: "Aggregator",
    OWN: bank.name,
  },
  paymentDescription: "Payment Description",
  paymentAmount: "Payment Amount",
  account: "Pay From",
  outside: "You enter the details on the payment gateway's own page.",
  makePayment: "Make Payment",
});
