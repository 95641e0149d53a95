/*
 * Tells by code which review presents a stored relief fund request.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { RF_F_ARM: "review-army-relief", RF_F_PMC: "review-pm-relief" } satisfies Reviews;
