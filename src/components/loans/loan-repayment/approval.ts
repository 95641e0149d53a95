/*
 * Maps the task code of a loan repayment to its review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { LN_F_LRP: "review-loan-repayment" } satisfies Reviews;
