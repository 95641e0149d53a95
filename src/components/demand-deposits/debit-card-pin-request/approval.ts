/*
 * Assigns the review screen for PIN requests to the key CH_N_DPR.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_DPR: "review-debit-card-pin-request" } satisfies Reviews;
