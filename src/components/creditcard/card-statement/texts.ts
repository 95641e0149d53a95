/*
 * Passes the labels of a card's statement screen to `bundle` under the key "statements" and
 * exports the result as `nls`. They cover the list with its filters, the amounts due, the
 * e-statement and the downloads.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("statements", {
  statements: {
    UBT: "Unbilled Transactions",
    BT: "Billed Transactions",
    card_title: "Statement",
    card_viewall: "View All",
    cardHeading: "Card Statement",
    transactions: "Transactions",
    transactionList: "Transaction List",
    view: "View Options",
    estatementText: "Click to view E-Statement",
    estatement: "E-Statement",
    downloadPre: "Pre-Generated Statement",
    downloadstatementHeading: "Download Pre-generated Statement",
    statement: "Download Statement",
    statementText: "Click to Download Statement",
    amountDue: "Total Amount Due:",
    availCredit: "Available Credit:",
    dueDate: "Due Date:",
    txnView: "Transaction type",
    fromDate: "From Date",
    toDate: "To Date",
  },
});
