/*
 * Assigns the review component for system rules to the code SR_M_RUL.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SR_M_RUL: "review-system-rules-map" } satisfies Reviews;
