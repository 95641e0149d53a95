import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Invoice, NewInvoice } from "@/records/supply-chain";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { enteredOf, invoiceEntryOf, payloadOf } from "../invoice-entry";
import { InvoiceFields } from "../invoice-fields";
import { Commodities, invoiceRows } from "../invoice-rows";
import { fetchInvoice, updateInvoice } from "../invoices";
import { fetchProgramsWith, partyOptions } from "../model";
import { PartyHeader } from "../party-header";
import { reckonInvoice } from "../reckoning";
import { nls as invoiceTexts } from "../review-invoice-creation-form/texts";
import { nls, review } from "./texts";

/** The request. A new invoice is sent as a list with one entry, and has no reference yet. */
type Sent = Partial<NewInvoice> & { invoiceList?: [NewInvoice]; invoiceRefNo?: string };

/**
 * Returns the values that the form doesn't edit, but the bank expects in a change. All others that the bank adds to an invoice are for
 * reading only.
 */
const keptOf = ({
  invoiceRefNo,
  supplierId,
  supplierName,
  invoiceStatus,
  acceptanceAmount = null, // the bank omits empty values
  invAcceptanceDate = null,
  preAccepted,
  discountAllowed,
  staleStatus,
  paymentStatus,
  outstandingAmount,
}: Invoice) => ({
  invoiceRefNo,
  supplierId,
  supplierName,
  invoiceStatus,
  acceptanceAmount,
  invAcceptanceDate,
  preAccepted,
  discountAllowed,
  staleStatus,
  paymentStatus,
  outstandingAmount,
});

const invoiceOf = ({ invoiceList, ...changed }: Sent) => {
  const sent = invoiceList?.[0] ?? (changed as NewInvoice);
  // The bank calculates discount, tax and total itself, and ignores those in the request.
  return { ...sent, ...reckonInvoice(sent), invoiceCommodityGridList: sent.invoiceCommodityGridList ?? [] };
};

/** The response to a new invoice: the record with the reference that the bank has assigned. */
interface Raised {
  invoiceList?: Invoice[];
}

/** Changes an invoice that the buyer hasn't decided on yet. Approvers see new invoices in the same review. */
export default flow({
  heading: nls.componentHeader,
  transactionName: ({ invoiceRefNo }: Sent) => (invoiceRefNo ? review.componentHeader : review.createHeader),
  banner: review.banner,
  review: "review-invoice-form",
  buttons: { confirm: reviewed.confirm },
  cancelsAtOnce: true,
  lists: { parties: partyOptions, programs: () => fetchProgramsWith("", "S") },
  read:
    ({ invoice }: { invoice: Invoice }) =>
    async () => ({ invoice: await fetchInvoice(invoice.invoiceRefNo, "S") }),
  initialValues: ({ invoice }: { invoice: Invoice }) => ({ stored: invoice, entered: invoiceEntryOf(enteredOf(invoice)) }),
  fields: ({ entered }) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormSection heading={nls.invoiceDetails}>
        <InvoiceFields invoice={entered} />
      </FormSection>
    </>
  ),
  request: ({ stored, entered }): Sent => ({ ...keptOf(stored), ...payloadOf(entered) }),
  before: ({ invoiceRefNo }) => !!invoiceRefNo && fetchInvoice(invoiceRefNo, "S"),
  rows(sent, { parties, programs }) {
    const invoice = invoiceOf(sent);
    return [
      { label: invoiceTexts.customerInvoiceNo, value: invoice.invoiceNumber },
      { label: review.invoiceRefNumber, value: sent.invoiceRefNo },
      { label: invoiceTexts.buyerName, value: invoice.buyerId, options: parties },
      {
        label: invoiceTexts.programName,
        value: invoice.programCode,
        options: programs.map(({ programCode, programName }) => ({ value: programCode, label: programName })),
      },
      { label: invoiceTexts.paymentTerms, value: invoice.paymentTerms },
      ...invoiceRows(invoice),
    ];
  },
  details: (sent) => <Commodities invoice={invoiceOf(sent)} />,
  send: (invoice) => updateInvoice(invoice.invoiceRefNo!, invoice),
  messages: initiated(review.success),
  followUps: [{ label: review.viewInvoices, onClick: ({ dashboard }) => dashboard.loadNamed("view-invoice", { role: "S" }) }],
  confirmation: (answer, { invoiceRefNo, ...sent }) => ({
    confirmScreenDetails: [
      { label: invoiceTexts.customerInvoiceNo, value: invoiceOf(sent).invoiceNumber },
      { label: review.invoiceRefNumber, value: (answer as Raised).invoiceList?.[0]?.invoiceRefNo ?? invoiceRefNo },
    ],
  }),
});
