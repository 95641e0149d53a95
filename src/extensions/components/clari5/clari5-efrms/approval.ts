/*
 * Maps `FR_M_CHK` to its review, with the entry checked against `Reviews`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { FR_M_CHK: "review-clari5-efrms" } satisfies Reviews;
