/*
 * Links the code TA_M_UTA to the component that reviews it.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TA_M_UTA: "review-task-aspects" } satisfies Reviews;
