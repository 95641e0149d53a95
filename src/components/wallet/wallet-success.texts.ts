import { bundle } from "@/resources/bundle";

/** Texts for the outcome of a wallet's transaction. */
export const nls = bundle("wallet-success", {
  successful: "Transaction Successful",
  balance: "Wallet balance",
});
