/*
 * Holds the texts for a transaction's limits at a touch point: headings for the single, daily and
 * monthly limits, labels for what is used and what remains, and the message for when no limit is
 * found.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("transfer-view-limits", {
  limit: {
    noviewlimits: "No Limits Found",
    maximum: "Max Amount :",
    minimum: "Min Amount :",
    dailytransferlimit: "Daily Transfer Limit",
    monthlytransferlimit: "Monthly Transfer Limit",
    dailyCounts: "Daily Count",
    dailyLimits: "Daily Limit",
    monthlyCounts: "Monthly Count",
    monthlyLimits: "Monthly Limit",
    initiationlimitpertransaction: "Transaction Limit",
    utilized: "Utilized",
    remaining: "Remaining",
    knowMoreInfo: "Access 'Limits' from menu to identify the channel specific transaction limits.",
  },
});
