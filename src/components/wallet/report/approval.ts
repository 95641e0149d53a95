/*
 * Assigns the component `review-wallet-kyc` to the key WL_M_KYC.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { WL_M_KYC: "review-wallet-kyc" } satisfies Reviews;
