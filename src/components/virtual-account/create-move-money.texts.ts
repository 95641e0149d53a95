/*
 * Holds the wording for moving money, with separate real account labels for screen and widget. The
 * form fills {balance} in balanceText by name, so the placeholder must stay as it is.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-move-money", {
  title: "Move Money",
  balanceText: "Balance : {balance}",
  transferFrom: "Transfer From",
  transferTo: "Transfer To",
  realAccount: "Real Account Number",
  realAccountInWidget: "Real Account",
  selectVirtualAccount: "Select Virtual Account",
  moveMoney: "Move Money",
  amount: "Amount",
  noOther: "This real account has no other virtual account in this currency.",
  successMessage: "Move money request initiated successfully",
  reviewMessage: "You initiated request to move money. Please review details before you confirm!",
  goToOverview: "Go to Overview",
});
