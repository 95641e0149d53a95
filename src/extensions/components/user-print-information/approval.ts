/*
 * Tells which review component opens for requests of task UM_M_PPM.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_PPM: "review-map-pre-print" } satisfies Reviews;
