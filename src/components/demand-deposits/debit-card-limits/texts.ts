/*
 * Holds the wording for updating a debit card's limits. Names in braces, such as {maxAmount} and
 * {srNo}, are placeholders and have to match the names that the caller fills in. The limit types
 * are keyed by code, such as OWN_ATM for “Own ATM Limits”.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-limits", {
  limits: {
    dailyLimits: "Daily Limits",
    domesticLimit: "Daily Domestic Limits",
    internationalLimit: "Daily International Limits",
    combinedLimit: "Combined Limits on Card",
    NoOfTran: "No. Of Transactions",
    currentLimit: "Current Limit",
    maxLimit: "Max. Limit - {maxAmount}",
    notValue: "Max. Limit - N.A",
    transactionName: "Debit Card Limits Update",
    reviewHead: "You initiated a request to modify Debit Card limits. Please review details before you confirm!",
    updateLimits: "Update Limits",
    requestSubmitted: "Request for updating Debit Card limit initiated under SR {srNo}.",
  },
  limitTypes: {
    OWN_ATM: "Own ATM Limits",
    REMOTE_ATM: "Remote ATM Limits",
    OWN_POS: "Own Point of Sale Limits",
    REMOTE_POS: "Remote Point of Sale Limits",
    ECOMMERCE: "e-Commerce Limits",
  },
});
