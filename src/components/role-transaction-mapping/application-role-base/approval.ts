/*
 * Links each kind of request to the screen that reviews it and to the screen that opens its policy
 * for editing again. Both editing screens receive the stored policy as their `policy` parameter.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { RolePolicy } from "@/records/roles";

export default {
  AR_M_CRP: {
    review: "review-application-role-create",
    again: (dashboard, policy: RolePolicy) => dashboard.loadComponent("application-role-create", { policy }),
  },
  AR_M_URP: {
    review: "review-role-transaction-update",
    again: (dashboard, policy: RolePolicy) => dashboard.loadComponent("role-transaction-update", { policy }),
  },
} satisfies Reviews;
