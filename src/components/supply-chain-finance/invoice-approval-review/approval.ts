/*
 * Assigns requests of the kind `SCFI_M_UIS` their review screen, and lets `again` open the details
 * of the invoice concerned.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { SupplyRole } from "@/records/supply-chain";

export default {
  SCFI_M_UIS: {
    review: "invoice-approval-review",
    again: (dashboard, { invoiceNo, role }: { invoiceNo: string; role: SupplyRole }) =>
      dashboard.loadComponent("view-invoice-details", { invoiceNo, role }),
  },
} satisfies Reviews;
