import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { Guarantee } from "@/records/trade-finance";
import type { DocumentUpdate } from "../../trade-finance/contract";

export default {
  TF_N_CBG: {
    review: "review-guarantee",
    again: (dashboard, guaranteeDetails: Guarantee) => dashboard.loadComponent("initiate-guarantee", { guaranteeDetails }),
  },
  TF_N_UBG: {
    review: "review-guarantee-documents",
    again: (dashboard, { contractId: id, attachedDocuments, deletedDocuments }: DocumentUpdate & { contractId: string }) =>
      dashboard.loadComponent("view-bank-guarantee", { id, again: { attachedDocuments, deletedDocuments } }),
  },
} satisfies Reviews;
