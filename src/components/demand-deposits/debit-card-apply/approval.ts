/*
 * Names the review screen for the transaction code CH_N_ADC.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_ADC: "review-debit-card-apply" } satisfies Reviews;
