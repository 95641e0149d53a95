import { bundle } from "@/resources/bundle";

/** What people call an entry of the menu, beside its label, in small letters. */
export const otherWords: Record<string, string | undefined> = bundle("menu-other-words", {
  DASHBOARD: "home approve approval approvals reject pending waiting requests",
  "transaction-list": "spending expenses last month budget",
  "payments-money-transfer": "send money pay new person someone friend supplier",
  "bank-account-payee": "new payee person supplier",
  "multiple-payments": "pay several many suppliers people salary salaries wages at once",
  "fund-transfer-history": "old past last payment download receipt why refused failed rejected declined status",
  "manage-bill-payments": "pay bill due electricity water gas phone telephone insurance",
  "payment-history": "old past last download receipt refused failed",
  "quick-recharge": "top up prepaid mobile phone",
  "debit-card": "lost stolen debit atm card",
  "block-card": "lost stolen credit card",
  "td-open": "new fixed deposit fd savings",
  "create-rd": "new monthly deposit rd savings",
  "cheque-stop-unblock": "cancel block lost check cheque payment",
  "update-mobile": "change new phone mobile number",
  "update-email": "change new mail e-mail address",
  "update-address": "change new home address moved",
  "demand-deposit-transactions": "bank statement pdf print transactions",
  "file-upload": "upload payments salary salaries wages suppliers csv file",
  "file-view": "uploaded payments file status refused failed rejected",
  profile: "change new phone mobile number e-mail mail address name",
  users: "unlock locked customer user account reset password",
  "audit-log": "activity history actions customer user did yesterday",
});

/** What is to be found under a label that doesn't tell. */
export const about: Record<string, string | undefined> = bundle("menu-about", {
  DASHBOARD: "What waits for approval",
  "multiple-payments": "Several at once, to accounts at this bank",
  "fund-transfer-history": "Past transfers and their receipts",
  "manage-bill-payments": "What is due, and your billers",
  "payment-history": "Bills that you have paid",
  "debit-card": "A debit card that is lost or stolen",
  "block-card": "A credit card that is lost or stolen",
  "file-upload": "Any number of payments in one file",
  "file-view": "What has become of your files",
  profile: "Mobile number, e-mail and address",
  users: "Unlock a user, lock one out",
});
