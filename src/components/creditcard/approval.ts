/*
 * Ties codes such as PC_F_CCP to names of reviews. CC_N_CST covers three status changes, so its
 * entry is a function that picks by statusType: HTL gives "review-block-card".
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { CardStatusChange } from "@/records/credit-cards";

const statusReviews = { ACT: "review-activate-card", HTL: "review-block-card", CLD: "review-cancellation" } as const;

export default {
  PC_F_CCP: "review-card-pay",
  CC_N_CAP: "review-auto-pay",
  CC_N_CST: ({ statusType }: CardStatusChange) => statusReviews[statusType],
  CC_N_RPL: "review-replace-card",
  CC_N_SCR: "review-add-on-card",
  CC_N_PIN: "review-request-pin",
  CC_N_CBC: "review-card-settings",
  CC_N_CIU: "review-card-settings",
  CC_N_CUEP: "review-card-settings",
  CC_N_ULM: "review-credit-card-limits",
} satisfies Reviews;
