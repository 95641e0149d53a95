/*
 * Names the review screen for the transaction code CH_N_DIU.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_DIU: "review-international-usage" } satisfies Reviews;
