/*
 * Ties two stored request types to one review screen. Only SCFI_AF_CI can be reopened, with its
 * invoices, for another try.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { NewInvoice } from "@/records/supply-chain";

export default {
  SCFI_AF_CI: {
    review: "review-invoice-form",
    again: (dashboard, { invoiceList: invoices }: { invoiceList: NewInvoice[] }) =>
      dashboard.loadComponent("multiple-invoice-creation", { invoices }),
  },
  SCFI_AF_UI: "review-invoice-form",
} satisfies Reviews;
