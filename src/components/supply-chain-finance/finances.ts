import { unlessFailed } from "@/base-models/calls/unless-failed";
import { rounded } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Invoice, InvoiceFinance } from "@/records/supply-chain";
import { invoiceAsTold } from "./invoices";
import { fetchInvoiceFinances } from "./lists";
import { lentOn } from "./reckoning";

const version = "ext/v1";

/** A request for a loan on invoices. */
export interface FinanceRequest {
  invoiceList: Invoice[];
  disbursementCcy: string;
  maxFinancePercentage: number | null;
  financeAmt: number;
}

const finance = { url: "finance", version } as const;
/** The address by which requests for finance on one invoice are found while they await approval. */
export const financeOfInvoice = { ...finance, url: `${finance.url}?invoiceRefNo={invoiceRefNo}` } as const;

export const requestFinance = ({ invoiceList, ...request }: FinanceRequest): Promise<Answer> =>
  baseService.add({ ...finance, body: { invoiceList: invoiceList.map(invoiceAsTold), ...request } });

/** Returns the finances that the bank's staff have authorised. */
export const fetchFinances = (): Promise<InvoiceFinance[]> => fetchInvoiceFinances({ txnStatus: "Auth" });

export const fetchFinance = async (financeRefNo: string): Promise<InvoiceFinance | undefined> =>
  (await fetchInvoiceFinances({ financeRefNo, txnStatus: "Auth" }))[0];

/**
 * Adds the amount that was lent on each invoice so far, or 0 if the finances can't be read. `percentage` is the share that the program
 * finances.
 */
export async function withLoans(
  wanted: readonly Invoice[] | Promise<readonly Invoice[]>,
  percentage: number | null = 100,
): Promise<Invoice[]> {
  const [invoices, finances] = await Promise.all([wanted, unlessFailed(fetchFinances, [])]);
  const lent = lentOn(finances, percentage);
  return invoices.map((invoice) => ({ ...invoice, financedAmount: rounded(lent.get(invoice.invoiceRefNo) ?? 0, invoice.currency) }));
}
