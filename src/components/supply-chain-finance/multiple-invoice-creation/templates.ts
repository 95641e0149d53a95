import { orNull } from "@/base-models/left-out";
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

export const fetchTemplates = (): Promise<InvoiceTemplate[]> => fetchList("invoicetemplatedtos", { url: "invoiceTemplate" });

/** A name is free if the bank knows no template by it. Any other failure says nothing of that. */
export async function isNameFree(templateId: string): Promise<boolean> {
  try {
    const found = await fetchRecord(
      "invoiceTemplateDTO",
      { url: "invoiceTemplate/{templateId}", version: "v1", showMessage: false, mayLack: true, throttle: false },
      { templateId },
    );
    return !found;
  } catch (error) {
    if (error instanceof FailedCall && error.status === 404) return true;
    throw error;
  }
}

export const saveTemplate = (templateId: string, invoiceList: readonly NewInvoice[]): Promise<object> =>
  baseService.add({ url: "invoiceTemplate", body: { templateId, invoiceList: orNull(invoiceList) } });
