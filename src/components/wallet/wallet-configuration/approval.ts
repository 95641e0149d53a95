/*
 * Names `review-wallet-configuration` as the stored review for `WL_M_CFG`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { WL_M_CFG: "review-wallet-configuration" } satisfies Reviews;
