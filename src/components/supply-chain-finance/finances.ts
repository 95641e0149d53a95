import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Invoice, InvoiceFinance } from "@/records/supply-chain";

const version = "ext/v1";

interface Finances {
  data: InvoiceFinance[];
}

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

export const requestFinance = (request: FinanceRequest): Promise<Answer> => baseService.add({ ...finance, data: JSON.stringify(request) });

/** Those that the bank's staff have authorised. */
export const fetchFinances = async (): Promise<InvoiceFinance[]> =>
  (await baseService.fetch<Finances>({ url: "finances?txnStatus=Auth", version })).data;

export const fetchFinance = async (financeRefNo: string): Promise<InvoiceFinance | undefined> => {
  const answer: Finances = await baseService.fetch({ url: "finances", query: { financeRefNo, txnStatus: "Auth" }, version });
  return answer.data[0];
};
