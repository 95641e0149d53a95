/*
 * Has stored requests with the code LP_N_UPD reviewed by review-lpg-id-updation.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { LP_N_UPD: "review-lpg-id-updation" } satisfies Reviews;
