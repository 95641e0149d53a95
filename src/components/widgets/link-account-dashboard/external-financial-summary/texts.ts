/*
 * Holds the texts of the financial summary. The labels of the types serve as titles of the cards
 * and as headings of the back. `plural` chooses between the forms of `accounts` by the count, and
 * `subHeaders` is for types without accounts.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("ext-financial-summary", {
  labels: {
    myAccounts: "Accounts",
    myBankName: bank.name,
    accounts: { one: "{count} Account", other: "{count} Accounts" },
    CSA: "Current & Savings",
    LON: "Loans",
    TRD: "Term Deposits",
    RD: "Recurring Deposits",
    CCA: "Credit Card",
    netBalance: "Net Balance",
    accountNo: "Account Number",
    bank: "Bank",
    noAccounts: "No active accounts are found, please contact Branch/Customer Care for further information",
  },
  subHeaders: {
    LON: "Apply online and get instant approval!",
    TRD: "Earn interest on your deposits. Open instantly!",
    CCA: "You do not have any credit cards!",
  },
});
