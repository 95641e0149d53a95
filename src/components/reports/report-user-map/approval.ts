/*
 * Links the key `RT_N_UUM` to the review named `review-report-user-map`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { RT_N_UUM: "review-report-user-map" } satisfies Reviews;
