/*
 * Maps three task codes for limit packages to the one screen that reviews them.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  LP_M_CLP: "review-limit-package",
  LP_M_ULP: "review-limit-package",
  LP_M_DLP: "review-limit-package",
} satisfies Reviews;
