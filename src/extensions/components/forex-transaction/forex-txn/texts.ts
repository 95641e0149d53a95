/*
 * Supplies the words for the screen that leads to the foreign exchange site: its agreement, its
 * button and the question asked before leaving.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("forex-txn", {
  heading: "Forex Transaction",
  agreement: "I agree to make foreign exchange transactions on the bank's separate site, subject to its terms",
  noAgreement: "Please accept this to continue.",
  open: "Proceed to Forex Transaction",
  leave: {
    heading: "Forex Transaction",
    question: "The bank's site for foreign-exchange transactions opens in a new window.",
    confirm: "Proceed",
    cancel: "Cancel",
  },
});
