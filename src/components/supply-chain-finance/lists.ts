import type { Query } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";
import type { Invoice, InvoiceFinance } from "@/records/supply-chain";

// These calls have a file of their own, so that widgets don't load the code of the invoices' pages.

type FinanceQuery = { financeRefNo?: string; txnStatus: "Auth" };

const version = "ext/v1";
const samples = "design-dashboard/data/supply-chain-finance";

/** `sample` names the data that the dashboard designer shows. */
export const fetchInvoices = <Asked extends Query>(query: Asked, sample = ""): Promise<Invoice[]> =>
  fetchList("invoiceList", { url: "invoices", query, version, mockedUrl: sample && `${samples}/${sample}` });

export const fetchInvoiceFinances = (query?: FinanceQuery): Promise<InvoiceFinance[]> =>
  fetchList("data", { url: "finances", query, version, mockedUrl: `${samples}/finance-maturing-widget` });
