/*
 * Holds the heading and the names of both bar series.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("investment-details-widget", {
  heading: "Investment Accounts",
  marketValue: "Market Value",
  amountInvested: "Amt. Invested",
});
