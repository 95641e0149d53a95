/*
 * Ties the code PC_N_NACH to the screen that reviews a mandate's deletion.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PC_N_NACH: "review-nach-mandate" } satisfies Reviews;
