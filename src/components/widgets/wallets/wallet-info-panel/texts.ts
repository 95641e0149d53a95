/*
 * Labels the balance and its links; `none` and `noneHelp` replace them if there is no wallet.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-info-panel", {
  balance: "Balance",
  add: "Add Money",
  pay: "Pay",
  request: "Request",
  profile: "My Profile",
  limits: "Limits",
  none: "You have no wallet yet.",
  noneHelp: "Open one with Wallet Sign Up on the bank's home page.",
});
