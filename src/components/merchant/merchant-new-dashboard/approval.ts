/*
 * All three kinds of request are shown by the same review, "review-merchant-new-dashboard".
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  MR_M_CMR: "review-merchant-new-dashboard",
  MR_M_UMR: "review-merchant-new-dashboard",
  MR_M_DMR: "review-merchant-new-dashboard",
} satisfies Reviews;
