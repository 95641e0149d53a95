/*
 * Supplies the texts for choosing an account or card, in the wording of the market and language.
 */
import { bundle } from "@/resources/bundle";

/**
 * The name and the keys link these texts to their translations: a key that a translation lacks
 * stays in English. The parts in braces are placeholders, which bundle returns unfilled, so a
 * translation has to keep their names.
 */
export const nls = bundle("account-input", {
  balanceNholding: "Balance : {balance}",
  noAccounts: "No accounts available.",
  noAccountsIn: "No {currency} accounts available.",
  invalidEpiAccount: "Invalid account",
  selectAccount: "Select Account",
  accountSelected: "Account Number",
  displayContent: "{displayValue} - {nickname}",
  displayContentCustom2: "{displayValue}",
  optGroup: "{id} - {name}",
  CON: "Conventional Account",
  ISL: "Islamic Account",
  RD: "Recurring Deposit",
  txnNotAvailable: "This facility is not available for the selected account.",
  transferCasaError:
    "Access Denied. Only Allowed Products / Sole Owner Accounts are permitted for Online Transfer. Please contact your branch for transferring your account.",
  holdingPatternType: { SINGLE: "Single", JOINT: "Joint" },
  paymentMethod: "Payment Method",
  noCards: { CREDITCARD: "No Credit cards available", DEBITCARD: "No Debit cards available" },
  kinds: { CASA: "Account", CREDITCARD: "Credit Cards", DEBITCARD: "Debit Cards" },
  search: "Type to search",
});
