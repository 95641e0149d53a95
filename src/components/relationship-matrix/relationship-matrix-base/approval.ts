/*
 * Ties stored requests of type `AC_M_RMX` to their review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AC_M_RMX: "review-relationship-matrix-base" } satisfies Reviews;
