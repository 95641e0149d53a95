import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  AC_M_CAS: "review-party-access-management",
  AC_M_CLS: "review-linked-party-access-management",
  AC_M_UAS: "review-user-access-management",
  AC_M_ULS: "review-linked-user-access-management",
} satisfies Reviews;
