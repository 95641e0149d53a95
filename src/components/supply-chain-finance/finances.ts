import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Invoice, InvoiceFinance } from "@/records/supply-chain";
import { invoiceAsTold } from "./invoices";
import { fetchInvoiceFinances } from "./lists";
import { lentOn } from "./reckoning";

const version = "ext/v1";

/** What the bank is asked to lend on some invoices. */
export interface FinanceRequest {
  invoiceList: Invoice[];
  disbursementCcy: string;
  maxFinancePercentage: number | null;
  financeAmt: number;
}

const finance = { url: "finance", version } as const;
/** What is asked for on one invoice. */
export const financeOfInvoice = { ...finance, url: `${finance.url}?invoiceRefNo={invoiceRefNo}` } as const;

export const requestFinance = ({ invoiceList, ...request }: FinanceRequest): Promise<Answer> =>
  baseService.add({ ...finance, body: { invoiceList: invoiceList.map(invoiceAsTold), ...request } });

/** The finances that the bank's staff have authorised. */
export const fetchFinances = (): Promise<InvoiceFinance[]> => fetchInvoiceFinances({ txnStatus: "Auth" });

export const fetchFinance = async (financeRefNo: string): Promise<InvoiceFinance | undefined> =>
  (await fetchInvoiceFinances({ financeRefNo, txnStatus: "Auth" }))[0];

/** Adds what was lent on each so far, as far as that can be read. */
export async function withLoans(reads: Promise<readonly Invoice[]>): Promise<Invoice[]> {
  const [invoices, finances] = await Promise.all([reads, unlessFailed(fetchFinances, [])]);
  return invoices.map((invoice) => ({ ...invoice, financedAmount: lentOn(invoice, finances) }));
}
