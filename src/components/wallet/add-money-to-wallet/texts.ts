/*
 * Texts for adding money to the wallet. The keys of `sources` are the values that the flow
 * compares `source` with, and the gateway pages use `header` as their heading.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("add-money-to-wallet", {
  header: "Add Money To Wallet",
  transferType: "Transfer Type",
  sources: {
    myAccounts: "My Accounts",
    requestFromWallet: "Request From Wallet",
    externalSources: "External Sources",
  },
  requestMobileNumber: "Request Mobile Number",
  transferFrom: "Transfer From",
  transferTo: "Transfer To",
  wallet: "Wallet",
  amount: "Amount",
  note: "Note",
  confirm: "Confirm",
  review: "You initiated a request for funds transfer to your wallet. Please review details before you confirm.",
});
