/*
 * Maps the key TF_N_ULC to its review screen and to a way to start the same update of documents
 * again.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { ContractDocumentUpdate } from "@/records/trade-contracts";

export default {
  TF_N_ULC: {
    review: "review-lc-documents",
    // The contract's id becomes the `id` of the view, and only the two lists of documents are
    // handed on in `again`.
    again: (dashboard, { contractId: id, attachedDocuments, deletedDocuments }: ContractDocumentUpdate & { contractId: string }) =>
      dashboard.loadComponent("view-letter-of-credit", { id, section: "documents", again: { attachedDocuments, deletedDocuments } }),
  },
} satisfies Reviews;
