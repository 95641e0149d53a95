/*
 * Holds the wording for the link to the bill payment site and for the question before leaving,
 * exported without its outer key.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("utility-bill-payments", {
  utilityBillPayments: {
    cardHeading: "Utility Bill Payments",
    cancel: "Cancel",
    confirm: "Proceed",
    popup: "You will be redirected to utility bill payments site and the session will log out. Do you want to continue?",
    message1: "Click here to go to bill payment site",
  },
}).utilityBillPayments;
