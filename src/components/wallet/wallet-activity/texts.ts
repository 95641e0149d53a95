/*
 * Texts of the wallet activity screen. The keys `statement`, `requestFunds` and `unclaimedFunds`
 * are also its tab names, used to look up the labels, so rename them in both places.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-activity", {
  header: "Wallet Activity",
  statement: "Statement",
  requestFunds: "Requested Funds",
  unclaimedFunds: "Unclaimed Funds",
  noEntries: "No wallet transactions yet.",
  requestedFrom: "Requested From",
  sentBy: "Sent By",
  sentTo: "Sent To",
  date: "Date",
  amount: "Amount",
  comments: "Comments",
  noRequests: "You aren't waiting for any money you requested.",
  waiting: "Waiting for You",
  noneWaiting: "No money to claim.",
  claim: "Claim",
  sent: "Sent by You",
  noneSent: "No unclaimed payments.",
});
