import { bundle } from "@/resources/bundle";

export const nls = bundle("disclaimer", {
  epiTransaction: {
    check: "Check the merchant and the amount: a payment that you have confirmed can't be called back.",
    goods: "The bank carries out your payment. For the goods, the service or a refund, please turn to the merchant.",
    wait: "Don't close or reload this page until you are back at the merchant's.",
  },
});
