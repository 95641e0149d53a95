/*
 * Names the review screen for transfers with task code `PC_F_LAT`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PC_F_LAT: "review-account-aggregation-payment" } satisfies Reviews;
