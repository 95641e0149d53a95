/*
 * Holds labels for a demat account and its holders, which the transaction query uses.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-accounts", {
  dpid: "DPID",
  accountNo: "Account Number",
  firstHold: "First Holder",
  secondHold: "Second Holder",
  thirdHold: "Third Holder",
});
