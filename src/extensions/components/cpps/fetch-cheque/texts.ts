/*
 * Holds the texts of the cheque search, including those of its review and its row actions. The
 * placeholder in `deleteQuestion` is filled from the cheque of the row, so its name has to be that
 * of a field of `ChequeRecord`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("fetch-cheque", {
  compName: { compName: "Search/Fetch/Modify/Delete Cheque" },
  fetchCheque: {
    accountNum: "Account Number",
    requestId: "Request ID",
    statusDesc: "Status Description",
    chequeNumber: "Cheque Number",
    chequeDate: "Cheque Date",
    errorCode: "Error Code",
    errorDesc: "Error Description",
    amount: "Amount",
    urn: "URN",
    brRoutingNo: "BR Routing No.",
    payeeName: "Name of the Payee",
    confirmMsg: "Cheque Information",
    confirm: "Confirm",
    review: "Review",
    reviewMessageParty: "You initiated a request for Cheque Search. Please review details before you confirm!",
    fromDate: "From Date",
    toDate: "To Date",
    modify: "Modify",
    delete: "Delete",
    deleteQuestion: "Delete Cheque Number {chequeNumber}?",
    requestType: "Request Type",
    transactionName: "Delete Cheque",
  },
  messages: {
    recordNotFound: "No record found.",
  },
});
