/*
 * Texts of the wallet configuration. The keys of `ledgerDescription` and `limit` also decide which
 * fields the form has and in what order. `walletsetup` holds the messages for blank limits and
 * needs the same keys as `limit`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-configuration", {
  header: "Configuration",
  offers: "Offers",
  createNew: "Create New",
  offerName: "Offer Name",
  offerCode: "Offer Code",
  ledgers: "General Ledgers",
  ledgerDescription: {
    accountgl: "Wallets Account General Ledger",
    profitlossgl: "Wallets Profit & Loss General Ledger",
    intermediarygl: "Wallets Intermediary General Ledger",
    liabilityreportinggl: "Wallets Liability Reporting General Ledger",
    assetreportinggl: "Wallets Asset Reporting General Ledger",
  },
  limits: "Limits",
  limit: { total: "Wallet Total limit", debit: "Wallet Debit limit", credit: "Wallet Credit limit" },
  walletsetup: {
    total: "Wallet Total limit cannot be blank",
    debit: "Wallet Debit limit cannot be blank",
    credit: "Wallet Credit limit cannot be blank",
  },
});
