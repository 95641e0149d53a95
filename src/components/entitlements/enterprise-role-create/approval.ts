/*
 * Assigns both task codes to the one review, "review-enterprise-role-create".
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { ER_M_MER: "review-enterprise-role-create", ER_M_DER: "review-enterprise-role-create" } satisfies Reviews;
