/*
 * Links the code AL_M_SUB to the review named review-alerts-subscription.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AL_M_SUB: "review-alerts-subscription" } satisfies Reviews;
