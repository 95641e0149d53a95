/*
 * Holds the title, labels and messages of the cheque status screen under the name "cheque-status".
 * The screen reads them by these keys, so a renamed key has to be changed there too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cheque-status", {
  compName: { compName: "Cheque Status" },
  chequeStatus: {
    confirmMsg: "Cheque Status Confirmation",
    statusCode: "Status Code",
    statusDesc: "Status Description",
    chequeNumber: "Instrument Number (Cheque Number)",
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
  },
  messages: {
    recordNotFound: "No record found.",
  },
});
