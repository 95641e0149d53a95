/*
 * Ties the codes of two requests to their review components.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AP_M_GRP: "review-api-group-create", AP_M_SRV: "review-api-builder-create" } satisfies Reviews;
