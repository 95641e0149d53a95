/*
 * Maps the two task codes for limits to the screen that reviews them.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { FL_M_CLD: "review-create-limit", FL_M_DLD: "review-create-limit" } satisfies Reviews;
