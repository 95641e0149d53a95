/*
 * Holds the English texts of the deposit graph; the keys of `labels` are also the kinds of deposit
 * that its summary type accepts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-details-graph", {
  cardHeading: "Deposits Pictorial Graph",
  noofAccounts: "Total No Of Deposit Accounts",
  netAssetValue: "Total Deposit Amount",
  checkDeposits: "You are not having any deposit, Kindly open deposit by clicking any of the below options",
  openTd: "Open Term Deposit",
  openRd: "Open Recurring Deposit",
  labels: { TRD: "Term Deposit", RD: "Recurring Deposit" },
});
