/*
 * Maps two kinds of stored request to their review screens.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TD_F_ARD: "review-rd-arrears", TD_F_TRD: "review-rd-topup" } satisfies Reviews;
