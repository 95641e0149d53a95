/*
 * Gives three request codes the same review component.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

const review = "review-wallet-api-test";

export default { WL_M_PIN: review, WL_M_POT: review, WL_M_KYE: review } satisfies Reviews;
