/*
 * Holds the texts for choosing the accounts of a structure. Other tables of accounts use them too:
 * the column labels in account-rows come from here, and so do the priority texts in SelectSeveral.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholder {accountNo} has to stay unchanged in a translation.
 */
export const nls = bundle("structure-account-mapping", {
  labels: {
    infoMessage: "Only chosen accounts will be available for creating structure.",
    addAccount: "Add Accounts",
    partyName: "Party Name",
    accountNumber: "Account Number",
    accountType: "Account Type",
    branch: "Branch",
    currentBalance: "Current Balance",
    availableBalance: "Available Balance",
    remove: "Remove",
    balanceCompensation: "Balance Compensation",
    add: "Add",
    priority: "Priority",
    priorityAria: "Please mention priority of the account pair",
    tableheader: "Table for accounts added for a structure",
    info: "Please add two or more accounts to proceed",
    warning: "Warning",
    existingAccountWarningMessage:
      "Account number {accountNo} is part of existing structure. Removing this account will reset your existing structure account. Do you wish to proceed?",
  },
});
