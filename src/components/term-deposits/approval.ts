/*
 * Names the review screen for each kind of deposit request.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { DepositAmendment } from "@/records/deposits";

export default {
  TD_F_OTD: "review-td-open",
  TD_F_TTD: "review-td-topup",
  TD_F_RTD: "review-td-redeem",
  // A function, since one code covers both recurring and other deposits.
  TD_N_ATD: ({ module }: DepositAmendment) => (module === "RD" ? "review-rd-amend" : "review-td-amend"),
} satisfies Reviews;
