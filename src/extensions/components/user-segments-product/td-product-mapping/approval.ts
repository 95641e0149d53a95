/*
 * Names the review component for approval requests of the type TD_M_PM.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TD_M_PM: "review-td-product-mapping" } satisfies Reviews;
