import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  AR_M_CRP: "review-application-role-create",
  AR_M_URP: "review-role-transaction-update",
} satisfies Reviews;
