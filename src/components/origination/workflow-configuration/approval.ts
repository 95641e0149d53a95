/*
 * Gives both codes the same review, so one component presents either request.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { OR_M_WFL: "review-workflow-configuration", OR_M_WFA: "review-workflow-configuration" } satisfies Reviews;
