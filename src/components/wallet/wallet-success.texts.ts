import { bundle } from "@/resources/bundle";

/** How a movement of the wallet ended. */
export const nls = bundle("wallet-success", {
  successful: "Transaction Successful",
  balance: "Wallet balance",
});
