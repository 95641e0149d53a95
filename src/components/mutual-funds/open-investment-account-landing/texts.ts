/*
 * Holds the English wording for the page that invites customers to open an investment account. The
 * `{account}` in `maximum` is a placeholder, so its name has to match the value passed in when the
 * text is formatted.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("open-investment-account-landing", {
  header: "Open Investment Accounts",
  offer: "To start  investing you need to first open an Investment Account.",
  online: "It just takes 5 minutes and you can do it online!",
  note: "Note:",
  fatca: "You need to be FATCA compliant to open an investment account.",
  checkFatca: "Check your FATCA compliance here.",
  open: "Open an investment account",
  maximum: "You already have maximum number of investment accounts allowed - {account}",
  visit: "Please visit our branch or talk to your Relationship Manager for further queries.",
  wealthOverview: "Go to Wealth Overview",
  dashboard: "Back to Dashboard",
});
