/*
 * Names the review screen for stored requests with the code CC_N_VAL.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CC_N_VAL: "review-Credit-Card-validation" } satisfies Reviews;
