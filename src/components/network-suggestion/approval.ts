/*
 * Ties each of two codes to the screen that reviews it.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PC_M_NP: "review-edit-network-preference", PC_M_NR: "view-network-rule" } satisfies Reviews;
