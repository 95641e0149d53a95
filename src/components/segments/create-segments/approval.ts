/*
 * Assigns both codes to the same review screen for segments.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SG_M_CSG: "review-create-segments", SG_M_USG: "review-create-segments" } satisfies Reviews;
