/*
 * Holds the labels of the account summary in three bundles: current and savings accounts,
 * deposits, and loans. The key of an action doubles as the name by which the summary checks access
 * and loads the screen, so changing a key changes what opens, while changing its text changes just
 * the menu. The menu lists the actions in the order in which they stand here. `CON` and `ISL` are
 * the values that the view model's `kind` takes, so these keys must match them.
 */
import { bundle } from "@/resources/bundle";

/** In these bundles, the keys of `transactions` are the names of the components that they open. */
export const casa = bundle("account-summary", {
  accountSummaryTitle: "Account Summary ({accounts})",
  gotodash: "Go To Dashboard",
  accountSummary: {
    title: "Current & Savings Accounts Summary",
    accountNumber: "Account Number",
    accountName: "Account Name",
    customerName: "Customer Name",
    accountType: "Account Type",
    balance: "Net Balance",
    noAccess: "You don't have access to any accounts yet. Please ask your company's administrator or the bank.",
    download: "Download",
    downloadTitle: "Click to download Account Summary",
    kind: "Type Of Account Held",
    kinds: { CON: "Conventional", ISL: "Islamic" },
    transactions: {
      "demand-deposit-details": "Saving & Current Account Details",
      "demand-deposit-transactions": "View/Download Account Statement",
      "statement-request": "Request Statement",
      "cheque-book-request": "Cheque Book Request",
      "cheque-status-inquiry": "Cheque Status Inquiry",
      "cheque-stop-unblock": "Stop Cheque",
      "debit-card-list": "Debit Cards",
      "sweep-in-instruction": "Sweep-in",
      "unclear-funds": "Unclear Funds",
    },
  },
});

/**
 * Serves two account types, hence the two titles and the two sets of actions: `transactions` for
 * term deposits and `rdTransactions` for recurring ones. A matured recurring deposit keeps the
 * first two entries of the latter and the two for statements.
 */
export const deposits = bundle("td-summary", {
  depositsSummary: {
    title: "TD Accounts Summary",
    rdTitle: "RD Accounts Summary",
    accountNumber: "Account Number",
    principal: "Principal Balance",
    installment: "Installment Amount",
    rates: { CON: "Interest Rate", ISL: "Profit Rate" },
    maturityDate: "Maturity Date",
    currentBalance: "Current Balance",
    maturityBalance: "Maturity Amount",
  },
  accountSummary: {
    transactions: {
      "td-details": "Term Deposit(TD) Details",
      "td-topup": "Top Up",
      "td-redeem": "Close Term Deposit(TD)",
      "td-amend": "Edit Maturity Instructions",
      "term-deposit-transactions": "View TD Statement",
    },
    rdTransactions: {
      "rd-details": "Recurring Deposit Details",
      "rd-redeem": "RD Redemption",
      "rd-amend": "Edit Maturity Instruction",
      "rd-topup": "Brimora Rupellia Top UP Payment",
      "rd-arrears": "Payment of RD/Rupelia Installment",
      "recurring-deposit-transactions": "View RD Statement",
      "recurring-deposit-statement-request": "Request Statement",
    },
  },
});

/**
 * `rates` has a label per kind of banking, because the rate is called interest for `CON` and
 * profit for `ISL`.
 */
export const loans = bundle("loan-summary", {
  accountSummary: {
    title: "Loan Accounts Summary",
    accountNumber: "Account Number",
    accountName: "Account Name",
    rates: { CON: "Interest Rate", ISL: "Profit Rate" },
    maturityDate: "Maturity Date",
    balance: "Outstanding Balance",
    transactions: {
      "loan-details": "Loan Details",
      "loan-repayment": "Repayment",
      "loan-schedule": "Schedule Inquiry",
      "loan-disbursement": "Disbursement Inquiry",
      "loan-transactions": "Loan Statement",
    },
  },
});
