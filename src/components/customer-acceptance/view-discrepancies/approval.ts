/*
 * Connects the transaction TF_N_CAD with its review screen and with the form for entering it
 * again.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { BillDiscrepancy } from "@/records/trade-finance";

export default {
  TF_N_CAD: {
    review: "review-discrepancies",
    // The names change on the way: the request's billId becomes the form's id, and its
    // discrepancyDTO becomes the answers to start from.
    again: (dashboard, { billId: id, discrepancyDTO: answered }: { billId: string; discrepancyDTO: BillDiscrepancy[] }) =>
      dashboard.loadComponent("view-discrepancies", { id, answered }),
  },
} satisfies Reviews;
