import { bundle } from "@/resources/bundle";

export const nls = bundle("forex-txn", {
  heading: "Forex Transaction",
  agreement: "I agree to carry out foreign-exchange transactions on the bank's separate site, to whose terms they are subject",
  noAgreement: "Please accept this before you go on.",
  open: "Proceed to Forex Transaction",
  leave: {
    heading: "Forex Transaction",
    question: "The bank's site for foreign-exchange transactions opens in a new window.",
    confirm: "Proceed",
    cancel: "Cancel",
  },
});
