/*
 * Holds the wording of the cash position widget, including the patterns that name the balance
 * ranges. Their placeholders must match the keys that rangesOf passes to format, spelling
 * included. The K is part of the pattern, so 10 and 20 in amountRange become "10K to 20K".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-cash-position", {
  header: {
    cashPosition: "Cash Positions - Overall",
    headerValue: "Details of Virtual Accounts in selected Balance Range",
  },
  labels: {
    title: "Virtual Accounts",
    axisTitle: "Balance in Thousand",
    xAxisTitle: "Number of Virtual Accounts",
    date: "Date",
    amount: "Amount",
    totalAccounts: "Total Accounts",
    graphHeader: "Number of Accounts in Balance Range",
    tabHeader: "Accounts in Balance Range",
    tabFooter: "Total Balance in the selected range",
    amountRange: "{firstValue}K to {secoundValue}K",
    zeroamountRange: "{firstValue} to {secoundValue}K",
    amountRangezero: "{firstValue}K to {secoundValue}",
    credit: "Cr",
    debit: "Dr",
    aboveFifty: "Above 50K",
    selectEntity: "Virtual Entity",
    selectCurrency: "Currency",
    selectBoth: "Select Virtual Entity and Currency to view details",
    errorMsg: "No Virtual Accounts available for display. Please try a different combination",
  },
});
