/*
 * Maps the task codes of three deposit requests to the screens that review them.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  TD_F_PRTD: "review-td-partial-redeem",
  TD_F_OLDD: "review-open-deposit-loan",
  TD_F_CLDD: "review-close-deposit-loan",
} satisfies Reviews;
