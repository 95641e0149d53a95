/*
 * Has stored requests with the code UM_M_AUL reviewed by review-map-admin-userlist.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_AUL: "review-map-admin-userlist" } satisfies Reviews;
