import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { fetchBankCurrencies } from "@/records/currencies";
import type { Invoice, InvoiceDecision, NewInvoice, SupplyProgramGroup, SupplyRole } from "@/records/supply-chain";
import { toldStatus } from "@/resources/nls/told-statuses";
import { nls } from "./invoice-approval-review/texts";
import { fetchInvoices } from "./lists";
import { searchPrograms } from "./model";

const version = "ext/v1";

export interface Invoices {
  invoiceList: Invoice[];
  programWiseGrouping?: SupplyProgramGroup[];
}

/** The criteria of a search for invoices. Empty ones are ignored. */
export interface InvoiceCriteria {
  buyerId: string;
  invoiceRefNo: string;
  currency: string;
  supplierId: string;
  invoiceStatus: string;
  invoiceAmountFrom: number | null;
  invoiceAmountTo: number | null;
  outstandingAmountFrom: number | null;
  outstandingAmountTo: number | null;
  paidAmountFrom: number | null;
  paidAmountTo: number | null;
  invoiceDueDateFrom: string;
  invoiceDueDateTo: string;
  paymentStatus: string;
  anchorId: string;
  spokeId: string;
  programCode: string;
  role: SupplyRole | "";
}

export const noCriteria: InvoiceCriteria = {
  buyerId: "",
  invoiceRefNo: "",
  currency: "",
  supplierId: "",
  invoiceStatus: "",
  invoiceAmountFrom: null,
  invoiceAmountTo: null,
  outstandingAmountFrom: null,
  outstandingAmountTo: null,
  paidAmountFrom: null,
  paidAmountTo: null,
  invoiceDueDateFrom: "",
  invoiceDueDateTo: "",
  paymentStatus: "",
  anchorId: "",
  spokeId: "",
  programCode: "",
  role: "",
};

const pdf = { media: "application/pdf", mediaFormat: "pdf" };

/** Returns the criteria for the query. Empty ones are sent, too. */
const queryOf = (criteria: Partial<InvoiceCriteria>): { [Name in keyof InvoiceCriteria]?: string | number } =>
  Object.fromEntries(Object.entries(criteria).map(([name, value]) => [name, value ?? ""]));

/** Adds the name of each invoice's program, or its code if the name can't be read in time. */
async function withPrograms(reads: Promise<readonly Invoice[]>, role: SupplyRole | "" = ""): Promise<Invoice[]> {
  const all = { programName: "", programType: "", programCode: "", spokeId: "" };
  const [invoices, entries] = await Promise.all([reads, unlessLate(() => searchPrograms(all, role), [])]);
  const programs = entries.flatMap(({ details }) => details);
  return invoices.map((invoice) => {
    const { programCode } = invoice;
    return { ...invoice, programName: programs.find((one) => one.programCode === programCode)?.programName ?? programCode };
  });
}

export const searchInvoices = (criteria: Partial<InvoiceCriteria>): Promise<Invoice[]> =>
  withPrograms(fetchInvoices(queryOf(criteria)), criteria.role);

export const downloadInvoices = (criteria: Partial<InvoiceCriteria>): Promise<void> =>
  baseService.downloadFile({ url: "invoices", query: { ...queryOf(criteria), ...pdf }, version });

/** Translates the statuses like those of the invoices. */
const inWords = (statuses: readonly Enumerated[]) => statuses.map((one) => ({ ...one, description: toldStatus(one.description) }));

export const invoiceStatuses = async (): Promise<readonly Enumerated[]> => inWords(await enumeration("invoiceStatus"));
export const paymentStatuses = async (): Promise<readonly Enumerated[]> => inWords(await enumeration("invoicePaymentStatus"));

export const fetchInvoice = async (invoiceRefNo: string, role: SupplyRole | ""): Promise<Invoice> => {
  const [invoice] = await withPrograms(fetchList("invoiceList", { url: "invoice", query: { invoiceRefNo, role }, version }), role);
  if (!invoice) throw new Error(`The bank has told nothing of the invoice ${invoiceRefNo}.`);
  return invoice;
};

/** Downloads an invoice. The document is protected by a password. */
export const downloadInvoice = (invoiceRefNo: string, role: SupplyRole): Promise<void> =>
  baseService.downloadFile({ url: "invoice", query: { invoiceRefNo, role, ...pdf }, version });

export const oneInvoice = { url: "invoice/{invoiceRefNo}", version } as const;

export const createInvoice = (invoice: NewInvoice): Promise<Partial<Invoices>> =>
  baseService.add({ url: "invoice", version, body: { invoiceList: [emptyToNull(invoice)] } });

export const updateInvoice = (invoiceRefNo: string, invoice: Partial<Invoice>): Promise<Answer> =>
  baseService.update({ ...oneInvoice, body: emptyToNull(invoice) }, { invoiceRefNo });

/** Returns an invoice as the bank returned it, without the values that the app has added. */
export const invoiceAsTold = ({ programName: _, financedAmount: __, ...invoice }: Invoice): Invoice => invoice;

/**
 * Returns the invoice as it is after the decision. If it's accepted, it contains the outstanding amount that the buyer has seen, even if
 * the supplier has changed it in the meantime.
 */
const decided = (invoice: Invoice, status: InvoiceDecision, comments: string): Invoice => ({
  ...invoiceAsTold(invoice),
  invoiceStatus: status,
  remarks: comments || invoice.remarks,
  acceptanceAmount: status === "ACCEPTED" ? invoice.outstandingAmount : invoice.acceptanceAmount,
});

export const decideOnInvoice = (
  invoice: Invoice,
  role: SupplyRole,
  status: InvoiceDecision,
  comments: string,
): Promise<Answer<{ referenceNumber?: string }>> =>
  baseService.update(
    {
      url: "invoice/{invoiceNo}/status",
      query: { role, invoiceStatus: status, remarks: comments },
      version,
      body: decided(invoice, status, comments),
      unknownText: nls.inDoubt[status],
      async findOutcome() {
        const { invoiceStatus } = await fetchInvoice(invoice.invoiceRefNo, role);
        // The bank returns "Accepted", not "ACCEPTED".
        return invoiceStatus.toUpperCase() === status ? { status: { result: "SUCCESSFUL" } } : undefined;
      },
    },
    { invoiceNo: invoice.invoiceRefNo },
  );

/** The currencies in which the bank settles invoices. */
export const fetchInvoiceCurrencies = (): Promise<Enumerated[]> => fetchBankCurrencies("SCF");
