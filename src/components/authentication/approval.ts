/*
 * Links the task code `UM_M_AUM` to its review, with the shape checked by `satisfies`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_AUM: "review-create-authentication-maintenance" } satisfies Reviews;
