/*
 * Ties the key FX_F_CFD to the review named review-forex-deal-create.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { FX_F_CFD: "review-forex-deal-create" } satisfies Reviews;
