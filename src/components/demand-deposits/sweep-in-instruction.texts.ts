/*
 * Holds the texts of the sweep-in screen, its messages and the approver's review. The model pairs
 * them with the types of accounts, and the screen takes its labels and headings from here. Some
 * tests look for these texts word for word, so a change of wording here has to be made there too.
 */
import { bundle } from "@/resources/bundle";

/**
 * Two keys occur twice with different meanings. Under `errorMessage` they say that the customer
 * owns too few accounts to make a link, under `noAccountsMessage` that none is linked yet. For
 * example, a customer with a single current account gets the first, because `kinds.casa.least` is
 * 2 and counts the beneficiary too.
 */
export const nls = bundle("sweep-in-instruction", {
  title: "Sweep-in",
  labels: {
    linkedAccount: "Linked  Account",
    providerAccount: "Provider Accounts",
    casa: "Current and Savings",
    td: "Fixed Deposit",
    accountNo: "Account Number",
    partyName: "Primary Holder Name",
    balance: "Balance",
    add: "Add",
    new: "New",
    maturityDate: "Maturity Date",
    DepositNo: "Deposit Number",
    review: "Review",
    reviewHeader:
      "You initiated a request for linking new account(s). Please review all your new and existing linking requests before you confirm.",
    deleteConfirmationMessage: "Are you sure you want to delink this account?",
    delink: "Delink",
    delinkMessage: "Click here to delink this account",
    sourceAcct: "Source Account Number",
    providerAcct: "Provider Account Number",
    hostRefNo: "Host Reference Number",
  },
  message: {
    successMessage: "Sweep-in Request Submitted successfully.",
    failureMessage: "Sweep-in Request initiated successfully. Some Request seem to have failed.",
  },
  errorMessage: {
    AllAccountsLinked:
      "All the accounts are already linked to this beneficiary account. You do not have any more Provider accounts to be linked.",
    noCasaAccountAvailable:
      "Sorry!  You do not have any Current and Savings accounts available for linking. You need to have two or more accounts to carry out this transaction.",
    noTdAccountAvailable:
      "Sorry!  You do not have any Deposits available for linking. You need to have at least one Fixed Deposit to carry out this transaction.",
    selectAtLeastOneAccount: "Please select at least one account for linking.",
  },
  noAccountsMessage: {
    noCasaAccountAvailable: "No linked accounts to display. Please click on Add to link your accounts.",
    noTdAccountAvailable: "No linked deposits to display. Please click on Add to link your deposits.",
  },
});
