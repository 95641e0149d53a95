/*
 * Turns an invoice into labelled rows for a review, and its commodities into a table of their own.
 * The rows only state whether there are commodities; the table lists them, and renders nothing
 * when there are none. Missing percentages and amounts count as zero here, so a row with a figure
 * is never blank. The net amount is calculated from amount and discount, while discount, tax and
 * total are read from the invoice, so a caller that wants fresh figures has to reckon them first.
 */
import { format } from "@/base-models/formatters";
import { rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import type { Commodity, NewInvoice } from "@/records/supply-chain";
import { nls } from "./review-invoice-creation-form/texts";

/**
 * A missing percentage is shown as 0, not as unavailable. The invoice sheet relies on this as
 * well.
 */
export const percent = (value: number | null | undefined): string => format(nls.percent, { percent: value ?? 0 });

export function invoiceRows(invoice: NewInvoice): SectionedRows {
  // The default replaces undefined but not null, so a list that may be null has to become an array
  // first, as the update form does with `?? []`.
  const { currency, amount, discountAmount, invoiceCommodityGridList: commodities = [] } = invoice;
  // Rounds to the decimals of the invoice's own currency, and makes a missing figure 0.
  const money = (figure: number | null | undefined): Amount => ({ amount: rounded(figure ?? 0, currency), currency });
  // The net amount adds the discount as a negative figure: 1234 with a discount of 92.55 gives
  // 1141.45.
  return [
    { label: nls.purchaseOrderNo, value: invoice.poNumber },
    { label: nls.purchaseOrderDate, value: invoice.purchaseOrderDate },
    { label: nls.invoiceDate, value: invoice.invoiceDate },
    { label: nls.invoiceDueDate, value: invoice.invoiceDueDate },
    { label: nls.shipmentDate, value: invoice.shipmentDate },
    { label: nls.addCommodityDetails, value: yesOrNo(commodities.length > 0) },
    { label: nls.invoiceAmount, value: money(amount) },
    { label: nls.discountPercentage, value: percent(invoice.discountPercentage) },
    { label: commodities.length ? nls.discountAmountForCommodities : nls.discountAmount, value: money(discountAmount) },
    { label: nls.netInvoiceAmount, value: money(sumOf([amount, -(discountAmount ?? 0)], currency)) },
    { label: nls.taxPercentage, value: percent(invoice.taxPercentage) },
    { label: nls.taxAmount, value: money(invoice.taxAmount) },
    { label: nls.totalInvoiceAmount, value: money(invoice.totalInvoiceAmount), main: true },
  ];
}

/** Lists the commodities of an invoice, if it has any. */
export const Commodities = ({ invoice: { invoiceCommodityGridList: rows = [], currency } }: { invoice: NewInvoice }) =>
  rows.length > 0 && (
    <PageSection heading={nls.commodityDetails}>
      <Table<Commodity>
        label={nls.table}
        rows={rows}
        columns={[
          { key: "commodityName", label: nls.name },
          { key: "commodityDesc", label: nls.description },
          { key: "quantity", label: nls.quantity },
          { key: "costPerUnit", label: nls.costPerUnit, value: ({ costPerUnit }) => ({ amount: costPerUnit ?? 0, currency }) },
          { key: "totalCost", label: nls.amount, value: ({ totalCost }) => ({ amount: totalCost ?? 0, currency }) },
        ]}
      />
    </PageSection>
  );
