import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { DocumentUpdate } from "../../trade-finance/contract";

export default {
  TF_N_ULC: {
    review: "review-lc-documents",
    again: (dashboard, { contractId: id, attachedDocuments, deletedDocuments }: DocumentUpdate & { contractId: string }) =>
      dashboard.loadComponent("view-letter-of-credit", { id, section: "documents", again: { attachedDocuments, deletedDocuments } }),
  },
} satisfies Reviews;
