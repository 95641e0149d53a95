/*
 * Maps a transaction code to the screen that reviews it.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PC_F_BLPMT: "review-payment" } satisfies Reviews;
