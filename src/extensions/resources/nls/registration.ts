/*
 * Holds the texts for registering for internet banking and for setting a login password again.
 * They are grouped by their place in the process: kinds of account, details that identify the
 * customer, messages, and the choice of a transaction. The groups are plain nested objects, so a
 * screen reaches a text by its path.
 */
import { bundle } from "@/resources/bundle";

/**
 * The codes CSA, TRD, LON and CCA occur both in `accountTypes` and in `accountNumber`, so one
 * chosen code finds the name of the account and the label of its number; a new code needs an entry
 * in both. The asterisk in a label is explained by `mandatory`. `{username}` must keep its
 * spelling, as it is a placeholder to be filled in later.
 */
export const nls = bundle("bank-registration", {
  headerName: "Register for Internet Banking",
  headerNameNew: "Create/Reset Login Password",
  accountTypes: {
    CSA: "Current/Saving Account",
    TRD: "Term Deposit",
    LON: "Loan Account",
    CCA: "Credit Card",
  },
  accountDetails: {
    accountType: "Account Type",
    identification: "Identify yourself by",
    accountNumber: {
      CSA: "Current/Saving Account Number*",
      TRD: "Term Deposit Account Number*",
      LON: "Loan Account Number*",
      CCA: "Credit Card Number*",
    },
    debitCardNumber: "ATM cum Debit Card Number*",
    customerId: "Customer ID*",
    customerIdOption: "Customer ID",
    mobileNumber: "Registered Mobile Number*",
    country: "Country",
    dateOfBirth: "Date of Birth*",
    withCardForgotPwd: "Set password using Debit Card Details",
    withOutCardForgotPwd: "Set password without Debit Card Details",
    expiryDate: "Enter ATM Expiry (MMYY)*",
    debitCardPinLabel: "Enter ATM Pin*",
    transactionLabel: "Enter details of any one of the last five transactions",
  },
  messages: {
    registered: "You have registered already. Your user ID is {username}.",
    registrationOptionForgotPwd: "Please select one of the option.",
    debitCards: "Enter ATM Card Number*",
    enterValidPinError: "Debit Card Pin should be of 4 digits",
    enterValidExpError: "Debit Card Expiry should be of 4 characters",
    blankDebitCardNumber: "No cards available for the selected account",
    mandatory: "*indicates mandatory fields",
    note: "Note : Funds Transfer Facility will Get Enabled on Generation of Transaction Password.",
  },
  UserRegistration: {
    transactionType: "Debit or Credit*",
    debitTransactions: "Debit Transactions*",
    creditTransactions: "Credit Transactions*",
  },
});
