import { totalsOf } from "@/base-models/money";
import type { Column } from "@/framework/elements/api/display/columns";
import type { Row } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import type { Invoice, InvoiceDecision } from "@/records/supply-chain";
import { nls } from "./invoice-approval-review/texts";
import { nls as form } from "./invoice-form.texts";

/** An invoice with what its buyer says to the decision. */
export interface ChosenInvoice {
  invoice: Invoice;
  remarks: string;
}

/** Which invoices there are to decide on: a buyer's own decisions or, as a cancellation, its supplier's. */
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

/** What a confirmation repeats of them: what the buyer owes by them. */
export const confirmedRows = (invoices: readonly Invoice[]): Row[] => [
  { label: nls.invoiceNumber, value: invoices.map(({ invoiceNumber }) => invoiceNumber).join(", "), main: true },
  {
    label: form.totalInvoiceAmount,
    value: totalsOf(invoices.map(({ totalInvoiceAmount, amount, currency }) => ({ amount: totalInvoiceAmount ?? amount ?? 0, currency }))),
    main: true,
  },
];

/** The invoices that are decided on, with what each comes to after discount and tax, which its buyer will owe, and what is said to it. */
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
