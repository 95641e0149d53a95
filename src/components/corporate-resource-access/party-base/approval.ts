/*
 * Links AC_M_PRA to the party's review and to reopening returned requests.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import { again } from "../again";

export default { AC_M_PRA: { review: "review-party-base", again } } satisfies Reviews;
