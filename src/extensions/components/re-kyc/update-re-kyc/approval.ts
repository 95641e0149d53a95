/*
 * Ties the re-KYC task code to the screen that reviews it.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { KY_N_REK: "review-update-re-kyc" } satisfies Reviews;
