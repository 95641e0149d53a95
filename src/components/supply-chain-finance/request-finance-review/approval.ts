/*
 * Ties requests stored as SCFF_AF_RF to their review screen and to the form that reopens them.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { FinanceRequest } from "../finances";

export default {
  SCFF_AF_RF: {
    review: "request-finance-review",
    again: (dashboard, request: FinanceRequest) => dashboard.loadComponent("request-finance-global", { request }),
  },
} satisfies Reviews;
