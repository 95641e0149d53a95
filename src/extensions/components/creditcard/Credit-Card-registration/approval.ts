/*
 * Names the review screen for stored requests with the code CC_N_REG.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CC_N_REG: "review-Credit-Card-registration" } satisfies Reviews;
