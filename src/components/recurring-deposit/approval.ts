/*
 * Maps the task codes of recurring deposits to their review components.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TD_F_CRT_RD: "review-create-rd", TD_F_RRD: "review-rd-redeem" } satisfies Reviews;
