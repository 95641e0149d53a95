/*
 * Links the task code for stopping and unblocking cheques to its review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_CIN: "review-cheque-stop-unblock" } satisfies Reviews;
