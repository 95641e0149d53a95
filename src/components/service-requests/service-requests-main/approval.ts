/*
 * Maps the key `SR_N_PSR` to the screen that reviews a decision on a service request.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SR_N_PSR: "review-service-request-decision" } satisfies Reviews;
