/*
 * Names the component that reviews requests with this code.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_MSG: "review-application-message-create" } satisfies Reviews;
