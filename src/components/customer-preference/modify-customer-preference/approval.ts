/*
 * Maps the transaction PR_M_UPP to the screen that reviews changed preferences.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PR_M_UPP: "review-modify-customer-preference" } satisfies Reviews;
