import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  UM_M_TPL: "review-txn-password-access",
  /** The reset of a transaction password. It can't be requested in this app, only approved. */
  UM_N_RTPIN: "review-user-action",
} satisfies Reviews;
