/*
 * Maps codes to the names of review components. `satisfies` checks the entries against `Reviews`
 * without widening the object's type.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  UM_M_CRT: "review-users-create",
  UM_M_UPD: "review-users-update",
  UM_M_LCK: "review-user-status",
  UM_M_ULK: "review-user-unlock",
  UM_M_RVK: "review-user-channel-access",
  UM_M_GRT: "review-user-grant",
  UM_M_DEL: "review-user-action",
} satisfies Reviews;
