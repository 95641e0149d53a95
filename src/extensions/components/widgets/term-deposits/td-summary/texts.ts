/*
 * Holds the texts of the deposit list, and through actions also decides what a row can offer. Its
 * keys are the screens to open and their order is the order of the actions, so adding an entry
 * adds an action.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-td-summary", {
  depositsSummary: {
    title: "Term Deposit Summary",
    accountNumber: "Account Number",
    principal: "Principal Balance",
    rate: { CON: "Interest Rate", ISL: "Profit Rate" },
    maturityDate: "Maturity Date",
    maturityBalance: "Maturity Amount",
    download: "Download",
  },
  accountSummary: {
    kind: "Type Of Account Held",
    kinds: { CON: "Conventional", ISL: "Islamic" },
    noAccounts: "No Accounts Available",
  },
  actions: {
    "td-details": "Term Deposit(TD) Details",
    "td-topup": "Top Up",
    "td-redeem": "Close Term Deposit(TD)",
    "td-amend": "Edit Maturity Instructions",
    "term-deposit-transactions": "View TD Statement",
    "term-deposit-statement-request": "Request Statement",
  },
});
