import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { Role } from "../records";

export default {
  SCFI_M_UIS: {
    review: "invoice-approval-review",
    again: (dashboard, { invoiceNo, role }: { invoiceNo: string; role: Role }) =>
      dashboard.loadComponent("view-invoice-details", { invoiceNo, role }),
  },
} satisfies Reviews;
