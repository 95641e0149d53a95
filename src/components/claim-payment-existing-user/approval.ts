/*
 * Assigns the `review-bank-details` review to `PC_F_CLAIM`, with the type checked.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PC_F_CLAIM: "review-bank-details" } satisfies Reviews;
