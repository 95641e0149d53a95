/*
 * Links a code to the screen that `save` loads for review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { LP_M_BCL: "review-bank-custom-limits" } satisfies Reviews;
