import { bundle } from "@/resources/bundle";

export const nls = bundle("disclaimer", {
  epiTransaction: {
    check: "Check the merchant and the amount: once you have confirmed, you can't get the money back.",
    goods: "The bank only makes the payment. For goods, services or refunds, please contact the merchant.",
    wait: "Don't close or reload this page until you return to the merchant.",
  },
});
