/*
 * Holds the wording of the link to the payment site; the screen spreads these keys into
 * portalScreen's options, so their names matter.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tolvany-creditcard-payment", {
  tolvanyCreditcardPayment: {
    heading: "Tolvany Credit Card Payment",
    message1: "Click here to go to Credit Card self-care portal",
    redirectionMsg: "You will be redirected to tolvany credit card payments site and the session will log out. Do you want to continue?",
    confirm: "Proceed",
    cancel: "Cancel",
  },
});
