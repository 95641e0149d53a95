/*
 * Ties stored requests of type `AC_M_RMP` to their review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AC_M_RMP: "review-relationship-mapping-base" } satisfies Reviews;
