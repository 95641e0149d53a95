/*
 * Maps the key `CH_N_CPP` to the screen that reviews a submitted cheque.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_CPP: "review-submit-cheque" } satisfies Reviews;
