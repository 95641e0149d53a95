import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import type { NewInvoice } from "@/records/supply-chain";
import { isRefused, outcomeOf, type Part } from "../batch";
import { nls } from "./texts";

/** Shows the outcome for each invoice that was sent together with others. */
export default screen(
  ({ params: { parts, invoices } }: ComponentParams<{ parts: readonly Part[]; invoices: readonly NewInvoice[] }>) => ({
    rows: invoices.map(({ buyerName, invoiceNumber, totalInvoiceAmount, currency }, at) => ({
      ...outcomeOf(parts[at]!),
      reference: parts[at]!.answer?.invoiceList?.[0]?.invoiceRefNo ?? nls.none,
      buyerName,
      invoiceNumber,
      amount: { amount: totalInvoiceAmount ?? 0, currency },
    })),
    refused: invoices.filter((_, at) => isRefused(parts[at]!)),
  }),
  ({ rows, refused }) => (
    <>
      <Table
        label={nls.table}
        rows={rows}
        columns={[
          { key: "reference", label: nls.hostReferenceNo },
          { key: "buyerName", label: nls.buyerName },
          { key: "invoiceNumber", label: nls.invoiceNo },
          { key: "amount", label: nls.invoiceAmount },
          { key: "status", label: nls.status },
          { key: "reason", label: nls.reason },
        ]}
      />
      {refused.length > 0 && (
        <ScreenButton mt="lg" size="md" to="multiple-invoice-creation" params={{ invoices: refused }}>
          {nls.again}
        </ScreenButton>
      )}
    </>
  ),
  { heading: nls.heading },
);
