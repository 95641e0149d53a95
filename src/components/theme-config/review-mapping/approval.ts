/*
 * Assigns both keys to the same review screen, `review-mapping`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { BR_M_CMP: "review-mapping", BR_M_DMP: "review-mapping" } satisfies Reviews;
