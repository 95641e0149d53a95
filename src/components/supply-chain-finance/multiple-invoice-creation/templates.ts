import { emptyToNull } from "@/base-models/left-out";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { NewInvoice } from "@/records/supply-chain";

/** Saved invoices from which new ones can be filled in. */
export interface InvoiceTemplate {
  /** The name that a user has given the template. */
  templateId: string;
  createdBy: string;
  lastUpdated: string;
  invoiceList: NewInvoice[];
}

export const fetchTemplates = (): Promise<InvoiceTemplate[]> =>
  fetchList("invoicetemplatedtos", { url: "invoiceTemplate", lists: ["invoiceList"] });

/** True if the bank has no template with this name. It may say so by an empty response or by any 4xx status. */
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
