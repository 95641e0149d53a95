/*
 * Names the review screen for the transaction code CH_N_DCL.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_DCL: "review-debit-card-limits" } satisfies Reviews;
