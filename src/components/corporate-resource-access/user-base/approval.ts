/*
 * Links AC_M_URA to the user's review and to reopening returned requests.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import { again } from "../again";

export default { AC_M_URA: { review: "review-user-base", again } } satisfies Reviews;
