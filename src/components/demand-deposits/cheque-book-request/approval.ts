/*
 * Maps the task code of cheque book requests to their review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_CBR: "review-cheque-book-request" } satisfies Reviews;
