/*
 * Names the review screen that belongs to the code `PC_F_CSI`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PC_F_CSI: "review-cancel-standing-instruction" } satisfies Reviews;
