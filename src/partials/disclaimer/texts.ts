/*
 * Holds the warnings about a payment to a merchant. Each entry becomes one item of the list, in
 * this order.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("disclaimer", {
  epiTransaction: {
    check: "Check the merchant and the amount: you can't stop a payment once you have confirmed it.",
    goods: "The bank only makes the payment. For goods, services or refunds, please contact the merchant.",
    wait: "Don't close or reload this page until you return to the merchant.",
  },
});
