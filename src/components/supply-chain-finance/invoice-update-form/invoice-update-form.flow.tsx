import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Invoice, NewInvoice } from "@/records/supply-chain";
import { enteredOf, invoiceEntryOf, payloadOf } from "../invoice-entry";
import { InvoiceFields } from "../invoice-fields";
import { Commodities, invoiceRows } from "../invoice-rows";
import { fetchInvoice, updateInvoice } from "../invoices";
import { fetchProgramsWith, partyOptions } from "../model";
import { PartyHeader } from "../party-header";
import { nls as labels } from "../review-invoice-creation-form/texts";
import { nls, review } from "./texts";

/** An invoice that is new at the bank has no reference yet. */
type Reviewed = NewInvoice & { invoiceRefNo?: string };

/** Of a new invoice: the bank's record, with its reference. */
interface Raised {
  invoiceList?: Invoice[];
}

/** What the bank has kept: a new invoice stands in a list. */
type Stored = NewInvoice & { invoiceList?: [NewInvoice]; invoiceRefNo?: string };

/** An invoice that its supplier changes, as long as the buyer hasn't decided on it. */
export default flow({
  heading: nls.componentHeader,
  transactionName: ({ invoiceRefNo }: Reviewed) => (invoiceRefNo ? review.componentHeader : review.createHeader),
  banner: review.banner,
  review: "review-invoice-form",
  lists: { parties: partyOptions, programs: () => fetchProgramsWith("", "S") },
  start: ({ invoice }: { invoice: Invoice }) => ({ stored: invoice, entered: invoiceEntryOf(enteredOf(invoice)) }),
  fields: ({ entered }) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormSection heading={nls.invoiceDetails}>
        <InvoiceFields invoice={entered} />
      </FormSection>
    </>
  ),
  request: ({ stored, entered }): Reviewed => ({ ...stored, ...payloadOf(entered) }),
  kept: (stored) => {
    const { invoiceList, ...changed } = stored as Stored;
    const { invoiceCommodityGridList = [], ...sent } = invoiceList?.[0] ?? changed;
    return { ...sent, invoiceCommodityGridList, invoiceRefNo: changed.invoiceRefNo };
  },
  before: ({ invoiceRefNo }) => !!invoiceRefNo && fetchInvoice(invoiceRefNo, "S"),
  rows: (invoice, { parties, programs }) => [
    { label: labels.customerInvoiceNo, value: invoice.invoiceNumber },
    { label: review.invoiceRefNumber, value: invoice.invoiceRefNo },
    { label: labels.buyerName, value: invoice.buyerId, options: parties },
    {
      label: labels.programName,
      value: invoice.programCode,
      options: programs.map(({ programCode, programName }) => ({ value: programCode, label: programName })),
    },
    { label: labels.paymentTerms, value: invoice.paymentTerms },
    ...invoiceRows(invoice),
  ],
  details: (invoice) => <Commodities invoice={invoice} />,
  send: ({ invoiceRefNo, ...invoice }) => updateInvoice(invoiceRefNo!, { ...invoice, invoiceRefNo } as NewInvoice),
  messages: initiated(review.success),
  confirmation: (answer, { invoiceNumber, invoiceRefNo }) => ({
    confirmScreenDetails: [
      { label: labels.customerInvoiceNo, value: invoiceNumber },
      { label: review.invoiceRefNumber, value: (answer as Raised).invoiceList?.[0]?.invoiceRefNo ?? invoiceRefNo },
    ],
    actions: [{ label: review.viewInvoices, onClick: ({ dashboard }) => dashboard.loadNamed("view-invoice", { role: "S" }) }],
  }),
});
