/*
 * Maps TD_M_PM to the component that shows such requests for review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TD_M_PM: "review-user-segments-product-list" } satisfies Reviews;
