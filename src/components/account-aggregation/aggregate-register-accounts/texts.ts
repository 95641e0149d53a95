/*
 * Holds the texts for the screen with a bank's accounts, including the names of the account types.
 * `bankTypeOf` uses an account's `type` as the key, so CSA, LON, TRD, RD and CCA have to match
 * those codes exactly.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("aggregate-register-accounts", {
  heading: { registerAccount: "Register External account" },
  labels: {
    regAccount: "Your External Bank accounts has been registered successfully.",
    accountSummary: "External Bank account List",
    next: "What would you like to do next?",
    linkAccount: "Link Account",
    backtoDashboard: "Back to Main Dashboard",
    CSA: "Current & Savings",
    LON: "Loans and Finances",
    TRD: "Term Deposits",
    RD: "Recurring Deposits",
    CCA: "Credit Card",
    accountNo: "Account Number",
    availableBalance: "Available Balance",
    accountType: "Account Type",
    unknownRequest: "This confirmation doesn't match your request. Please register the bank again.",
  },
});
