import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { Guarantee } from "@/records/trade-finance";

export default {
  TF_N_CBG: {
    review: "review-guarantee",
    again: (dashboard, guaranteeDetails: Guarantee) => dashboard.loadComponent("initiate-guarantee", { guaranteeDetails }),
  },
  TF_N_UBG: "review-guarantee-documents",
} satisfies Reviews;
