import type { Amount } from "@/base-models/values";
import type { Column } from "@/framework/elements/api/display/columns";
import type { Invoice } from "@/records/supply-chain";
import { financeableOf } from "./reckoning";
import { review as nls } from "./request-finance-global/texts";

/**
 * Columns that show how much can be borrowed on invoices in a program that finances this percentage. `dated` adds the due dates, as the
 * loan is due with the invoices.
 */
export function financeColumns(percentage: number | null, dated: boolean): Column<Invoice>[] {
  const column = (key: string, label: string, amountOf: (invoice: Invoice) => number | null): Column<Invoice> => ({
    key,
    label,
    value: (invoice): Amount => ({ amount: amountOf(invoice) ?? 0, currency: invoice.currency }),
  });
  return [
    { key: "invoiceNumber", label: nls.invoiceNumber },
    ...(dated ? [{ key: "invoiceDueDate" as const, label: nls.dueDate }] : []),
    column("amount", nls.invoiceAmount, (invoice) => invoice.amount),
    column("accepted", nls.acceptedAmount, ({ acceptanceAmount }) => acceptanceAmount),
    column("maximum", nls.maximumAmount, (invoice) => financeableOf(invoice, percentage).maximum),
    column("outstanding", nls.outstandingAmount, ({ outstandingAmount }) => outstandingAmount),
    column("net", nls.netAmount, (invoice) => financeableOf(invoice, percentage).left),
  ];
}
