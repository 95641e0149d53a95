/*
 * Holds the texts for the deposit table and for choosing a deposit in it. DepositTable takes
 * either the term or the recurring group, so a key it reads from both must exist in both;
 * grandTotal is only in the first because the table leaves that row out for recurring deposits.
 * The labels that mention INR pass through inCurrency with the local currency.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("deposit-table", {
  customerName: "Customer Name:",
  custID: "Customer ID:",
  tdAccountNumber: "Account Number",
  currency: "Currency",
  inrEquivalent: "INR equivalent",
  maturityDate: "Maturity Date",
  term: {
    table: "Term Deposits",
    tdProduct: "Term Deposit Product",
    curBalance: "Current Balance",
    totalTDAcc: "No. of TD accounts",
    totalINR: "Total Fixed Deposit Account (INR Equivalent)",
    grandTotal: "Grand Total for Conventional Fixed Deposits Accounts(INR Equivalent)",
  },
  recurring: {
    table: "Recurring Deposits",
    tdProduct: "Recurring Deposit Product",
    curBalance: "Balance",
    totalTDAcc: "No. of RD Accounts",
    totalINR: "Total amount of RD A/C (INR Equivalent)",
  },
  recieptNote:
    "Note: Once Original Receipt is printed at Branch, Closure of deposit online not permitted. Customer has to submit the original receipt to branch for closure.",
  selectAccount: "Select Account",
  howToChoose: "Choose a deposit by its account number.",
  noAccounts: "No Accounts Available.",
});
