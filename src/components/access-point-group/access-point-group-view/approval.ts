/*
 * Both types of request listed here open the same review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AP_M_CAG: "review-access-point-group-view", AP_M_UAG: "review-access-point-group-view" } satisfies Reviews;
