/*
 * Sends two codes, EB_M_CAT and EB_M_CATD, to the same review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { EB_M_CAT: "review-category", EB_M_CATD: "review-category" } satisfies Reviews;
