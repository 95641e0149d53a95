/*
 * Links the code AL_M_TPL to the review named review-alert-template.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AL_M_TPL: "review-alert-template" } satisfies Reviews;
