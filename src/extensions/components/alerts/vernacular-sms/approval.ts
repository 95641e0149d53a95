/*
 * Links the task code GR_N_VSMS to the review screen for message languages.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { GR_N_VSMS: "review-vernacular-sms" } satisfies Reviews;
