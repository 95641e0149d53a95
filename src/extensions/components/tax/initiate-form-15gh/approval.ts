/*
 * Maps the transaction type `TX_N_15GH` to the review that shows it.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TX_N_15GH: "review-form-15gh" } satisfies Reviews;
