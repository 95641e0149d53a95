/*
 * Holds the heading, labels and empty-table message of the demat account status screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-account-status", {
  cardHeading: "Demat Account Status",
  cardTradeHeading: "Trade account Status",
  accountNo: "Account Number",
  status: "Account Status",
  none: "There is no active Demat Account.",
});
