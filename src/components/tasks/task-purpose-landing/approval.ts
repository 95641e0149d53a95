/*
 * Names the review screen for requests with the code TA_M_PPM.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TA_M_PPM: "review-task-purpose-add" } satisfies Reviews;
