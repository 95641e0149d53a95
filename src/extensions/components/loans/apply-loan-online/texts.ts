/*
 * Supplies the words for choosing a loan type, including the message if none is selected.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("apply-loan-online", {
  applyLoan: {
    cardHeading: "Online Loan Application(PRAV)",
    submit: "Submit",
    selectLoan: "Select Loan Type",
    housing: "Housing Loan",
    msme: "MSME Loan",
    vehicle: "Vehicle",
    loanTypeError: "Select a loan type",
  },
});
