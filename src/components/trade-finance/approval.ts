import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { LetterOfCredit } from "@/records/trade-finance";

export default {
  TF_N_CLC: {
    review: "review-lc",
    again: (dashboard, letterOfCreditDetails: LetterOfCredit) => dashboard.loadComponent("initiate-lc", { letterOfCreditDetails }),
  },
} satisfies Reviews;
