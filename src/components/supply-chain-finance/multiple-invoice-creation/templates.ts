import { orNull } from "@/base-models/left-out";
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

/** A name is free if the bank knows no template by it. */
export const isNameFree = async (templateId: string): Promise<boolean> =>
  !(await fetchRecord(
    "invoiceTemplateDTO",
    { url: "invoiceTemplate/{templateId}", version: "v1", mayLack: 404, throttle: false },
    { templateId },
  ));

export const saveTemplate = (templateId: string, invoiceList: readonly NewInvoice[]): Promise<object> =>
  baseService.add({ url: "invoiceTemplate", body: { templateId, invoiceList: orNull(invoiceList) } });
