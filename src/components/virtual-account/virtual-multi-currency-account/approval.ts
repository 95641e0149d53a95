/*
 * Maps three task codes to the one component that reviews their stored requests.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  VAMMC_M_CMCA: "review-virtual-multi-currency-account",
  VAMMC_M_UMCA: "review-virtual-multi-currency-account",
  VAMMC_M_DMCA: "review-virtual-multi-currency-account",
} satisfies Reviews;
