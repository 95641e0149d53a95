/*
 * Sends two codes, EB_M_BLR and EB_M_BLRD, to the same review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { EB_M_BLR: "review-biller", EB_M_BLRD: "review-biller" } satisfies Reviews;
