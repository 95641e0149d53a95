import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { ScreenName } from "@/framework/screen";

/** Returns the entry for a review. If an approver sends the request back, its maker uploads another file. */
const uploaded = (review: ScreenName) => ({ review, again: (dashboard: DashboardContext) => dashboard.loadNamed("file-upload") });

/** Files and their records have one review for each kind of request, as every type of file has tasks of its own. */
export default {
  BULK_FILE: uploaded("file-approval"),
  NON_FINANCIAL_BULK_FILE: uploaded("file-approval"),
  BULK_RECORD: uploaded("record-approval"),
  NON_FINANCIAL_BULK_RECORD: uploaded("record-approval"),
  BULK_RECORD_ADMIN: uploaded("record-approval"),
  FU_M_FI: "review-file-identifier-create",
  FU_M_UFIM: "review-user-map",
} satisfies Reviews;
