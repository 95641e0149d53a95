/*
 * Ties UM_M_PWP to its review; `satisfies` checks the shape and keeps the literal type.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_PWP: "review-password-policy-create" } satisfies Reviews;
