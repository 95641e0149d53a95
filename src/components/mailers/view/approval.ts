/*
 * Both kinds of request are shown by the same review, "review-view".
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { MB_M_MLR: "review-view", MB_M_MLRD: "review-view" } satisfies Reviews;
