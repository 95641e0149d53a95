/*
 * Maps the key TF_N_ULC to the screen that reviews it.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TF_N_ULC: "review-lc-documents" } satisfies Reviews;
