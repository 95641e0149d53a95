/*
 * Maps the task codes of stored requests to their review screens. Requests to add or change pairs
 * can also be reopened in their form; a deletion only has a review.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { ForexSettings } from "@/records/forex-deals";

const again = (form: string) => ({
  review: "review-forex-deal-settings" as const,
  // Passes on the list of pairs alone, under the `sentBack` parameter that both forms read.
  again: (dashboard: DashboardContext, { forexDealMaintenanceList }: ForexSettings) =>
    dashboard.loadNamed(form, { sentBack: { forexDealMaintenanceList } }),
});

export default {
  FX_M_CDS: again("view-forex-deal-settings"),
  FX_M_UDS: again("edit-forex-deal-settings"),
  FX_M_DDS: "review-forex-deal-delete-settings",
} satisfies Reviews;
