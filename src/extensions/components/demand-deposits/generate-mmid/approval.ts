/*
 * Maps CH_N_MMID to the screen that reviews the request.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_MMID: "review-generate-mmid" } satisfies Reviews;
