/*
 * Gives the name of the review component for UM_M_SEQ.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_SEQ: "review-create-security-question-maintenance" } satisfies Reviews;
