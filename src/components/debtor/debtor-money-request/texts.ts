/*
 * Holds the texts for requesting money: the field labels, the placeholder for choosing a debtor
 * and the banner for the review.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debtor-money-request", {
  debtors: {
    requestMoney: "Request Money",
    requstFrom: "Request From",
    selectDebtorNumber: "Select debtor number",
    creditAccount: "Credit Account",
    amount: "Amount",
    requestIn: "Request In",
    receivedOn: "Receive On",
    note: "Note (Optional)",
    reviewHeaderMsg: "You initiated a request money transaction. Please review details before you confirm!",
  },
});
