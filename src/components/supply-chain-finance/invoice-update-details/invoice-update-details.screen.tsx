/*
 * Joins each invoice with the outcome of its part of the batch, and shows the result as one table
 * row per invoice. The decision only selects the heading: rejection has its own, and every other
 * decision gets the one for acceptance.
 */
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Invoice, InvoiceDecision } from "@/records/supply-chain";
import { outcomeOf, type Part } from "../batch";
import { nls as labels } from "../invoice-approval-review/texts";
import { nls } from "./texts";

interface Params {
  decision: InvoiceDecision;
  /**
   * Matched to the invoices by position, so both lists need the same order, and there must be a
   * part for each invoice. Fields of the outcome replace those of the same name in the invoice.
   */
  parts: readonly Part[];
  invoices: readonly Invoice[];
}

/** Shows the outcome for each invoice in a decision on several. */
export default screen(
  ({ params: { decision, parts, invoices } }: ComponentParams<Params>) => ({
    decision,
    rows: invoices.map((invoice, at) => ({ ...invoice, ...outcomeOf(parts[at]!) })),
  }),
  ({ rows }) => (
    <Table
      label={nls.heading}
      rows={rows}
      columns={[
        { key: "invoiceRefNo", label: nls.invoiceRefNumber },
        { key: "supplierName", label: nls.supplierName },
        { key: "invoiceNumber", label: nls.invoiceNumber },
        { key: "amount", label: nls.invoiceAmount, amount: "currency" },
        { key: "status", label: nls.status },
        { key: "reason", label: nls.reason },
      ]}
    />
  ),
  { heading: ({ decision }) => (decision === "REJECTED" ? labels.invoiceReject : labels.invoiceAccept) },
);
