/*
 * Holds the labels for entering a goal's payout and for the rows that show it afterwards.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys under modes are data as well as names: payout.ts turns each entry into an option whose
 * value is the key, in this order. Renaming a key changes the mode that is stored and sent.
 */
export const nls = bundle("goal-maturity-details", {
  maturityDetails: {
    how: "How would you like the account transfer?",
    toAccount: "On maturity, money should be transferred to which account?",
    modes: {
      Self: "To My Mapped Accounts",
      Internal: "Internal bank Account",
      Domestic: "Through Domestic Clearing Network",
    },
    ownAccount: "Choose funding account number",
    branch: "Branch",
    network: "What would be the network type?",
    beneficiary: "Please mention the beneficiary name",
    bankCode: "Please tell us the bank code",
    lookUpBankCode: "Look up Bank Code",
    invalidBankCode: "Please enter a valid Bank Code",
    accountNumber: "Account Number",
    /** The labels in a review. */
    summary: {
      how: "Transfer",
      toAccount: "Account",
      beneficiary: "Beneficiary Name",
      network: "Network Type",
      bankCode: "Bank Code",
    },
  },
});
