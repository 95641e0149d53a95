/*
 * Holds the wording shared by the balance certificate, the interest certificates and the frame
 * around them. Callers fill the placeholders in braces by name through `format`: `year` turns 2024
 * and 2025 into `2024-2025`. A placeholder and the property that its caller passes must therefore
 * be renamed together.
 */
import { bundle } from "@/resources/bundle";

/**
 * The model's `certified` takes the negative message for loans and for totals below zero. It
 * formats the amount without its sign, so the wording alone tells interest collected from interest
 * paid. `PasswordNote` is given the whole bundle, not single texts.
 */
export const nls = bundle("interest-certificates", {
  title: "Interest Certificate",
  labels: {
    balanceCertificate: "Balance Certificate",
    selectFinancialYear: "Select Financial Year",
    depositLabel: "Deposit",
  },
  selectBalOutstanding: "Select month for outstanding balance",
  balanceAsOn: "Balance Certificate as on {period}",
  specificDeposit: "Specific Account",
  allDeposits: "All Accounts",
  interestHeading: "Interest for your Account/Deposit with us for selected period is as following",
  fromDate: "From Date",
  toDate: "To Date",
  view: "View",
  year: "{fromYear}-{toYear}",
  download: "Download",
  interestCertificateTable: "Interest Certificate Table",
  financialYear: "Financial Year",
  duration: "Duration",
  termDeposits: "Term Deposits",
  recurringDeposits: "Recurring Deposits",
  selectFor: "Select Interest Certificate for",
  tableHeading: {
    accountNo: "Account Number",
    productType: "Product Type",
    interestCredited: "Interest Amount",
    date: "Date",
    balance: "Balance",
  },
  passwordNotification: "Password Combination",
  passCombination:
    "On opening the PDF, you will be asked to enter a password.  Your password consists of the first 4 letters of your user name in capital case, followed by the date and month of your birth (in DDMM format)",
  noRecord: "No Records",
  positiveTotalMsg:
    "This is to certify that we have paid interest aggregating to {totalAmount} to {name} for the period from {fromDate} to {toDate}.",
  negativeTotalMsg:
    "This is to certify that we have collected interest aggregating to {totalAmount} to {name} for the period from {fromDate} to {toDate}.",
  passwordExample: "For example, if your user name is asha.verma and your date of birth is 12-04-1986, your password is ASHA1204.",
});
