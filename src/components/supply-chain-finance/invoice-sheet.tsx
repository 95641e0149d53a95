/*
 * Lays out an invoice in three parts: the parties and terms, the commodities, and the amounts. The
 * invoice holds only names and IDs of the parties, so their addresses are looked up in the list of
 * counterparties, which is read separately. The sheet is rendered without waiting for that list.
 * It accepts both stored invoices and ones that are still being entered, and therefore has a text
 * for values that aren't there.
 */
import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { rounded, sumOf } from "@/base-models/money";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { Invoice, NewInvoice } from "@/records/supply-chain";
import { counterpartyAddress } from "./counterparties";
import { Commodities, percent } from "./invoice-rows";
import { fetchAllCounterparties } from "./model";
import { nls } from "./preview-invoice-details/texts";
import { nls as invoiceTexts } from "./review-invoice-creation-form/texts";

/** Shows an invoice as it would be printed. If it hasn't been sent yet, the values that the bank adds are missing. */
export const InvoiceSheet = observer(({ invoice }: { invoice: NewInvoice & Partial<Invoice> }) => {
  const { currency } = invoice;
  // If the counterparties can't be read, the empty list takes their place, so the invoice itself
  // can still be shown, just without addresses from that list.
  const parties = useReading(() => unlessFailed(() => fetchAllCounterparties(""), []));
  // Until the list has arrived, or if no counterparty has this ID, the lookup yields undefined,
  // and that is what counterpartyAddress gets. Of several addresses, the first one is used.
  const addressOf = (partyId: string | undefined) =>
    counterpartyAddress(parties.value?.find(({ nonCustomerId }) => nonCustomerId === partyId)?.ScfTmNcAddressMasterDTO?.[0]);
  // The loose comparison catches null and undefined, but not 0, which is a real amount. The rows
  // of the review differ here: they show a missing amount as 0.
  const money = (amount: number | null | undefined) =>
    amount == null ? nls.notAvailable : { amount: rounded(amount, currency), currency };
  // Unlike the check for amounts, this one also replaces an empty string, which would otherwise
  // leave the row blank.
  const orNotAvailable = (text: string | null | undefined) => text || nls.notAvailable;
  // The balance falls back to the total only if there is no outstanding amount at all. An
  // outstanding amount of 0 stays 0, so a settled invoice doesn't appear to be owed in full.
  return (
    <>
      <PageSection heading={format(nls.heading, { invoiceValue: invoice.invoiceNumber })}>
        <Rows
          rows={[
            { label: nls.companyName, value: invoice.supplierName },
            { label: nls.userAddress, value: addressOf(invoice.supplierId) },
            { label: nls.externalReference, value: orNotAvailable(invoice.invoiceRefNo) },
            { label: nls.to, value: [invoice.buyerName, addressOf(invoice.buyerId)] },
            { label: nls.invoiceDate, value: invoice.invoiceDate },
            { label: nls.dueDate, value: invoice.invoiceDueDate },
            { label: nls.programName, value: orNotAvailable(invoice.programName) },
            { label: nls.purchaseOrderNo, value: orNotAvailable(invoice.poNumber) },
            { label: nls.purchaseOrderDate, value: orNotAvailable(invoice.purchaseOrderDate) },
            { label: nls.paymentTerms, value: orNotAvailable(invoice.paymentTerms) },
          ]}
        />
      </PageSection>
      <Commodities invoice={invoice} />
      <PageSection>
        <Rows
          rows={[
            { label: nls.invoiceAmount, value: money(invoice.amount) },
            { label: nls.discountPercentage, value: percent(invoice.discountPercentage) },
            { label: nls.discountValue, value: money(invoice.discountAmount) },
            { label: nls.netInvoiceAmount, value: money(sumOf([invoice.amount, -(invoice.discountAmount ?? 0)], currency)) },
            { label: nls.taxPercentage, value: percent(invoice.taxPercentage) },
            { label: nls.taxValue, value: money(invoice.taxAmount) },
            { label: invoiceTexts.totalInvoiceAmount, value: money(invoice.totalInvoiceAmount) },
            { label: nls.balanceDue, value: money(invoice.outstandingAmount ?? invoice.totalInvoiceAmount) },
          ]}
        />
      </PageSection>
    </>
  );
});
