/*
 * Holds the wording of the nominee lists for the different kinds of account, including the dialog
 * about joint accounts.
 */
import { bundle } from "@/resources/bundle";

/**
 * Several groups are looked up by a value from the data. `tables` is keyed by the module or else
 * the type of the list, `holdingPatterns` by the account's pattern, and `statuses` by a boolean
 * turned into text, so its keys have to stay `true` and `false`.
 */
export const nls = bundle("nominee-list", {
  header: "Nominations",
  tables: {
    CSA: "Current and Savings Nominee Accounts Table",
    TRD: "Term Deposit Nominee Account List Table",
    RD: "Recurring Deposit Nominee Accounts List Table",
  },
  accountNumber: "Account Number",
  holder: "Primary Holder Name",
  holdingPattern: "Holding Pattern",
  holdingPatterns: { SINGLE: "Single", JOINT: "Joint" },
  nominee: "Nominee",
  statuses: { true: "Registered", false: "Not Registered" },
  actions: { add: "Add", edit: "View/Modify/Delete", view: "View", more: "Know More" },
  titles: {
    add: "Click here to Add",
    edit: "Click here to View/Edit",
    view: "Click here to View",
    more: "Click here to Know More",
  },
  joint: {
    title: "Nominations",
    single: "Please note the facility of register nomination online is available for singly operated account only.",
    form: "In case of accounts with multiple holders, you may download and print the Nomination Form. Get it signed by all the holders and submit it at the nearest Branch.",
    close: "Close Pop-Up",
  },
  unAuthorized: "Corporate User Does Not have Access to this module",
});
