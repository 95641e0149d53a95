/*
 * Holds the English texts of the transaction list and of the two windows that it opens. The keys
 * "recategorize" and "split" each occur twice: under categorizedTransaction they name the row
 * actions, and at the top level they hold the texts of the window.
 */
import { bundle } from "@/resources/bundle";

/**
 * Both the recategorize and the split group need a successMsg, as the screen looks it up by the
 * name of the window.
 */
export const nls = bundle("transaction-list", {
  title: "Spend",
  transactions: "Transactions",
  uncategorized: "Uncategorized",
  other: "Other",
  none: "There are no spends in this period!!",
  filter: {
    all: "All",
    account: "Account",
    allAccounts: "All Accounts",
    duration: "Period",
    category: "Category",
    subCategory: "Sub Category",
  },
  columns: { date: "Date", description: "Description", account: "Account", category: "Category", amount: "Amount" },
  categorizedTransaction: { recategorize: "Edit", split: "Split" },
  recategorize: {
    title: "Change Category",
    present: "Current Category",
    category: "Category",
    subCategory: "Sub Category",
    add: "Add a New Category",
    cancelcategoryaddmsg: "No, I do not want to Add a New Category",
    successMsg: "The category has been changed successfully.",
  },
  split: {
    title: "Split Transaction",
    part: "Part {number}",
    add: "Add",
    remove: "Remove part {number}",
    wrongSum: "The parts must add up to {amount}.",
    successMsg: "The transaction has been split successfully.",
  },
});
