/*
 * Supplies the words for the link to the loan site, including the warning that the session ends.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("apply-for-loan", {
  applyForLoan: {
    cardHeading: "Apply For Loan",
    cancel: "Cancel",
    okay: "Okay",
    popup: "You will be redirected to apply for loans site and the session will log out. Do you want to continue?",
    message1: "Click here to Apply for Loan",
  },
});
