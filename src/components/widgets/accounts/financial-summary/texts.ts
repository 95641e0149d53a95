/*
 * Holds the wording of the account summary, for its sections as well as its single accounts.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys CSA, LON, TRD, RD and CCA are looked up by the type of a holding, in labels for
 * headings and in subHeaders for missing types, so a new type needs an entry in both. Names in
 * braces must match those that the callers pass.
 */
export const nls = bundle("financial-summary", {
  labels: {
    myAccounts: "My Accounts",
    accounts: { one: "{count} Account", other: "{count} Accounts" },
    CSA: "Current & Savings",
    LON: "Loans",
    TRD: "Term Deposits",
    RD: "Recurring Deposits",
    CCA: "Credit Card",
    statement: "A/C Statement",
    /** For customers without an account, who may have applied for one. */
    track: "Track your application",
    noAccounts: "No active accounts are found, please contact Branch/Customer Care for further information",
  },
  subHeaders: {
    LON: "You do not have any loans.",
    TRD: "You do not have any term deposits.",
    CCA: "You do not have any credit cards!",
    CSA: "You do not have any accounts!",
    RD: "You do not have any recurring deposits.",
  },
  accountSummary: {
    interest: "@ {interestRate} | Maturing on {maturityDate}",
    linkDetails: "Click to see details of {accountNo}",
  },
});
