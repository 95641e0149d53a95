/*
 * Maps two kinds of guarantee transaction to the screen that reviews them and to the way back into
 * their form. Going back passes on the details or document changes, so nothing has to be entered
 * twice.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { ContractDocumentUpdate } from "@/records/trade-contracts";
import type { Guarantee } from "@/records/trade-finance";

export default {
  TF_N_CBG: {
    review: "review-guarantee",
    again: (dashboard, guaranteeDetails: Guarantee) => dashboard.loadComponent("initiate-guarantee", { guaranteeDetails }),
  },
  TF_N_UBG: {
    review: "review-guarantee-documents",
    // `contractId` arrives as `id`, the parameter that the view screen reads; `again` makes it
    // open on its documents section.
    again: (dashboard, { contractId: id, attachedDocuments, deletedDocuments }: ContractDocumentUpdate & { contractId: string }) =>
      dashboard.loadComponent("view-bank-guarantee", { id, again: { attachedDocuments, deletedDocuments } }),
  },
} satisfies Reviews;
