/*
 * Both task codes lead to the same review component.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AP_M_CAP: "review-access-point-create", AP_M_UAP: "review-access-point-create" } satisfies Reviews;
