/*
 * Holds the texts of the review before an investment account is opened and of the confirmation
 * afterwards, registered under the name "investment-account-review".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("investment-account-review", {
  banner: "Please review details before you confirm!",
  edit: "Edit",
  editTitle: "Click to edit section",
  assets: "Primary Assets",
  liability: "Primary Liabilities",
  investments: "Investments",
  relatives: "Relatives",
  nothing: "Nothing entered",
  opened: "Account Opened Successfully !!",
  accountNumber: "Investment Account",
  purchase: "Purchase Mutual Fund",
  another: "Open Another account",
  wealthOverview: "Wealth Overview",
});
