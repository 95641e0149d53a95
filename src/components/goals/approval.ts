/*
 * Ties the key CH_M_GCT to the review named review-goal-category-create.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_M_GCT: "review-goal-category-create" } satisfies Reviews;
