/*
 * Assigns a review component to each code, with the mapping checked against Reviews.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  AP_M_UG: "review-admin-user-group-view",
  AP_M_WF: "review-workflow-admin-view",
  AP_M_RL: "review-rules-admin-create",
} satisfies Reviews;
