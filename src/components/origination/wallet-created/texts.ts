/*
 * Texts of the last sign-up page, which tells users that they have a wallet.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-created", {
  header: "Congratulations !",
  youOwnWallet: "You now own a digital wallet!",
  simple: "Simple, Quick and Secure",
  uses: "Pay | Receive | Save | Transfer",
  more: "...and much more!",
  getStarted: "Get Started",
});
