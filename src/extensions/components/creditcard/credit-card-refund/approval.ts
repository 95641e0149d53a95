/*
 * Names the review screens for stored requests for a refund and for a renewal.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CC_N_RFD: "review-credit-card-refund", CC_N_RNW: "review-credit-card-renewal" } satisfies Reviews;
