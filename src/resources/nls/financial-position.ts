/*
 * Labels an overview of what is owned and owed, by type of account and for one party or all. kinds
 * is keyed by code, so "ISL" is shown as "Islamic".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("financial-position", {
  accountDetails: {
    labels: {
      title: "Financial Overview",
      assets: "Assets",
      liabilities: "Liabilities",
      netWorth: "Net Worth",
      casa: "Current & Savings",
      overdraft: "Current & Savings Over Draft",
      td: "Term Deposits",
      loans: "Loans and Finances",
      creditCards: "Credit Cards",
      party: "Currently displaying data for",
      allParties: "All Parties",
      accountType: "Type Of Account Held",
      kinds: { CON: "Conventional", ISL: "Islamic" },
    },
  },
});
