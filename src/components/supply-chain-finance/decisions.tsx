import { totalsOf } from "@/base-models/money";
import type { Column } from "@/framework/elements/api/display/columns";
import type { Row } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import type { Invoice, InvoiceDecision } from "@/records/supply-chain";
import { nls } from "./invoice-approval-review/texts";
import { nls as form } from "./invoice-form.texts";

/** An invoice to decide on, with the remarks about the decision. */
export interface ChosenInvoice {
  invoice: Invoice;
  remarks: string;
}

/** Columns that describe the invoices to decide on. The party is the supplier or, for a cancellation, the buyer. */
export const decisionColumns = (decision?: InvoiceDecision): Column<ChosenInvoice>[] => [
  {
    key: "party",
    label: nls.counterPartyName,
    value: ({ invoice }) => (decision === "CANCELLED" ? [invoice.buyerName, invoice.buyerId] : [invoice.supplierName, invoice.supplierId]),
  },
  { key: "program", label: nls.programNameId, value: ({ invoice }) => [invoice.programName, invoice.programCode] },
  { key: "number", label: nls.invoiceNumber, value: ({ invoice }) => invoice.invoiceNumber, rowHeader: true },
  {
    key: "amount",
    label: nls.invoiceAmount,
    value: ({ invoice }) => ({ amount: invoice.amount ?? 0, currency: invoice.currency }),
  },
  { key: "due", label: nls.dueDate, value: ({ invoice }) => invoice.invoiceDueDate },
];

/** Rows for the confirm screen: the invoices' numbers, and their total after discount and tax by currency. */
export const confirmedRows = (invoices: readonly Invoice[]): Row[] => [
  { label: nls.invoiceNumber, value: invoices.map(({ invoiceNumber }) => invoiceNumber).join(", "), main: true },
  {
    label: form.totalInvoiceAmount,
    value: totalsOf(invoices.map(({ totalInvoiceAmount, amount, currency }) => ({ amount: totalInvoiceAmount ?? amount ?? 0, currency }))),
    main: true,
  },
];

/** Lists the invoices to decide on, with their totals after discount and tax, which the buyer will owe, and the remarks. */
export const ChosenInvoices = ({ chosen, decision }: { chosen: readonly ChosenInvoice[]; decision?: InvoiceDecision }) => (
  <Table<ChosenInvoice>
    label={nls.ReviewPage.SelectedInvoices}
    rows={chosen}
    columns={[
      ...decisionColumns(decision),
      {
        key: "total",
        label: form.totalInvoiceAmount,
        value: ({ invoice }) => invoice.totalInvoiceAmount != null && { amount: invoice.totalInvoiceAmount, currency: invoice.currency },
      },
      { key: "remarks", label: nls.ReviewPage.InvoiceRemarks, value: ({ remarks }) => remarks || nls.ReviewPage.notApplicable },
    ]}
  />
);
