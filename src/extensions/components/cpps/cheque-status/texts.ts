import { bundle } from "@/resources/bundle";
import { nls as submitCheque } from "@/resources/nls/submit-cheque";

export const nls = bundle("cheque-status", {
  compName: { compName: "Cheque Status" },
  chequeStatus: {
    confirmMsg: "Cheque Status Confirmation",
    confirm: "Confirm",
    statusCode: "Status Code",
    statusDesc: "Status Description",
    chequeNumber: "Instrument Number (Cheque Number)",
    review: "Review",
    reviewMessageParty: "You initiated a request for Cheque Status. Please review details before you confirm!",
    accountNumber: "Account Number",
    errorCode: "Error Code",
    next: "Next",
    errorDesc: "Error Description",
    amount: "Amount",
    urn: "URN",
    request: "Request ID",
    payeeName: "Name of the Payee",
    chequeDate: "Instrument Date (Cheque Date)",
    submit: "Submit",
    placeholder: "Please Select",
    statusType: submitCheque.submitCheque.statusType,
    transactionName: "Submit Cheque",
  },
  messages: {
    chequeNumber: "Please enter a valid cheque number",
    digits: "Enter Cheque Number, upto a maximum of 12 digits",
    recordNotFound: "No record found.",
    invalidCode: "Enter 1 or more characters, up to a maximum of 5.",
    chequeRangeError: "Range of cheque numbers should be less than or equal to 10.",
  },
});
