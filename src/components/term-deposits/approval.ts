import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  TD_F_OTD: "review-td-open",
  TD_F_TTD: "review-td-topup",
  TD_F_RTD: "review-td-redeem",
  TD_N_ATD: "review-td-amend",
} satisfies Reviews;
