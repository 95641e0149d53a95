/*
 * Holds the texts for submitting and modifying a cheque, with a confirmation heading for each. The
 * messages repeat limits that the form sets in its validators: six digits for the cheque number,
 * nine for the MICR code and the range of the amount. A changed limit therefore needs a changed
 * text. The test finds the fields and buttons by these labels.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("submit-cheque", {
  compName: { compName: "Submit Cheque" },
  submitCheque: {
    selectAccount: "Select Account",
    accountNumber: "Account",
    statusCode: "Status Code",
    statusDesc: "Status Description",
    chequeNumber: "Cheque Number",
    errorCode: "Error Code",
    errorDesc: "Error Description",
    amount: "Amount",
    urn: "URN",
    micrCode: "Micr Code",
    review: "Review",
    reviewMessageParty: "You initiated a request for Cheque Submission. Please review details before you confirm!",
    payeeName: "Name of the Payee",
    chequeDate: "Cheque Issued Date",
    confirm: "Confirm",
    confirmtion: "Cheque Submission Confirmation",
    modified: "Cheque Modification Confirmation",
    transactionName: "Submit Cheque",
  },
  messages: {
    chequeNumber: "Please enter a valid 6 digit cheque number.",
    micrError: "Please enter valid 9 digit MICR code.",
    payeeName: "Invalid Name.",
    amount: "Please enter a valid amount.",
    amountHint: "Enter an amount between 1 to 99999999999999.99",
  },
});
