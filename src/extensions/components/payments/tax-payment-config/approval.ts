/*
 * Leads all three codes to the same review screen, `review-tax-payment-level`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  TX_M_CTL: "review-tax-payment-level",
  TX_M_UTL: "review-tax-payment-level",
  TX_M_DTL: "review-tax-payment-level",
} satisfies Reviews;
