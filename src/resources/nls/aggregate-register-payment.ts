/*
 * Supplies the texts for a transfer between linked accounts, from entry through review to success.
 * Translations must keep the placeholder {txnName} as it is.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("aggregate-register-payment", {
  header: { transferMoney: "Transfer Money" },
  toAccount: "Transfer To",
  fromAccount: "Transfer From",
  amount: "Amount",
  transfer: "Transfer",
  purpose: "Purpose",
  comment: "Comment",
  reviewHeaderMsg: "You initiated a request for {txnName}. Please review details before you confirm!",
  txnName: "Linked Account Fund  Transfer",
  successMessage: "Your transaction is successful!",
});
