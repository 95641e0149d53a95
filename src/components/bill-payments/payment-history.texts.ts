/*
 * Holds the wording of the payment history screen. The keys of `dropDownValues` and
 * `paymentStatus` are codes, not free names: the screen builds options from both, and a chosen
 * period code ends up in `searchBy`. `NXT` is the exception, as the screen turns it into a date
 * range before anything is requested. Renaming a key therefore changes behaviour, while rewording
 * its text doesn't.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payment-history", {
  heading: { paymentHistory: "Payment History" },
  labels: {
    category: "Category",
    paymentsList: "List of Payments",
    date: "Date",
    biller: "Biller",
    billAmount: "Bill Amount",
    referenceNo: "Reference No",
    status: "Status",
    paymentsTable: "Payments",
    selectPeriod: "Select Period",
    fromDate: "From Date",
    toDate: "To Date",
    noData: "No data found matching the search criteria",
    searchFields: "Biller, Category",
    viewBills: "View Bills",
    quickRecharge: "Quick Recharge",
    downloadHistory: "Download History",
    statementText: "Click to Download Statement",
    passwordNotification: "Password Combination",
    passCombination:
      "On opening the PDF, you will be asked to enter a password. Your password consists of the first 4 letters of your user name in capital case, followed by the date and month of your birth (in DDMM format)",
    passwordExample: "For example, user name asha.verma, born on 12 April 1986: ASHA1204.",
  },
  dropDownValues: { CPR: "Current Period", L1M: "Previous Month", LQT: "Previous Quarter", NXT: "Upcoming Payments", SPD: "Date Range" },
  paymentStatus: { SNT: "Sent", COM: "Completed", PND: "Pending", TOT: "Timeout", ERR: "Error" },
});
