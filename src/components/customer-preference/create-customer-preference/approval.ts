/*
 * Maps the transaction PR_M_CPP to the screen that reviews new preferences.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { PR_M_CPP: "review-create-customer-preference" } satisfies Reviews;
