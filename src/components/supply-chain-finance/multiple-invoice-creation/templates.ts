import { emptyToNull } from "@/base-models/left-out";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { NewInvoice } from "@/records/supply-chain";

/** Invoices that were kept to begin others with. */
export interface InvoiceTemplate {
  /** The name that somebody gave it. */
  templateId: string;
  createdBy: string;
  lastUpdated: string;
  invoiceList: NewInvoice[];
}

export const fetchTemplates = (): Promise<InvoiceTemplate[]> =>
  fetchList("invoicetemplatedtos", { url: "invoiceTemplate", lists: ["invoiceList"] });

/** A name is free if the bank tells no template by it, however it says so. */
export async function isNameFree(templateId: string): Promise<boolean> {
  const request = { url: "invoiceTemplate/{templateId}", version: "v1", optional: 404, throttle: false, showMessage: false } as const;
  try {
    return !(await fetchRecord("invoiceTemplateDTO", request, { templateId }));
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    if (error.status >= 400 && error.status < 500) return true;
    showMessages(error);
    throw error;
  }
}

export const saveTemplate = (templateId: string, invoiceList: readonly NewInvoice[]): Promise<object> =>
  baseService.add({ url: "invoiceTemplate", body: { templateId, invoiceList: emptyToNull(invoiceList) } });
