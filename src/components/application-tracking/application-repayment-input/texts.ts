/*
 * Holds the texts of the repayment step, where those in `messages` are what the fields show if
 * they are left empty; `specify` serves both the account name and the bank code.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-repayment-input", {
  bankAccount: "Bank Account",
  linkAccount: "Link your bank account for repayment and application fees",
  accountName: "Account Name",
  accountNumber: "Account Number",
  institutionCodeType: "Institution Code Type",
  institutionCode: "Bank Code",
  linkedAccounts: "Linked Accounts",
  accountDetails: "Account Details",
  messages: {
    accountType: "Please select an account type",
    accountNumber: "Please enter an  account number",
    institutionCodeType: "Please enter a valid institution code type",
    specify: "Please enter a value",
  },
});
