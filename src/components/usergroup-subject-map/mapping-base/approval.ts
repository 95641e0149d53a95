/*
 * Maps UM_M_USM to the component that shows such requests for review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_USM: "review-mapping-update" } satisfies Reviews;
