/*
 * Supplies the labels of the accounts overview. The balance labels are keyed by kind of account:
 * loans show what is outstanding, deposits a net balance.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("accounts-overview", {
  balanceLabel: {
    "term-deposits": "Net Balance",
    "demand-deposits": "Net Balance",
    loans: "Outstanding Balance",
  },
  accountDetails: {
    labels: {
      savingsAccountLabel: "Savings",
      currentAccountLabel: "Current",
      accountsOverview: "Accounts Overview",
      title: "Current & Savings",
      viewDetails: "View Details",
      noCASAAccount: "You do not have any Savings and Current Account with us",
    },
  },
});
