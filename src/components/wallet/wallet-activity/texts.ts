import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-activity", {
  header: "Wallet Activity",
  statement: "Statement",
  requestFunds: "Requested Funds",
  unclaimedFunds: "Unclaimed Funds",
  noEntries: "Nothing has come into your wallet or left it yet.",
  requestedFrom: "Requested From",
  sentBy: "Sent By",
  sentTo: "Sent To",
  date: "Date",
  amount: "Amount",
  comments: "Comments",
  noRequests: "You wait for nobody's answer.",
  waiting: "Waiting for You",
  noneWaiting: "No money waits for you.",
  claim: "Claim",
  sent: "Sent by You",
  noneSent: "All that you have sent has arrived.",
});
