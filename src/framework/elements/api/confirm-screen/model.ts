/*
 * Holds the requests for a payment's receipt, downloaded as a PDF, and for the data of a deposit's
 * certificate.
 */
import { baseService } from "@/base-models/service-base";

interface GreenCertificate {
  creationDate?: string;
  jointNames?: string;
}

/**
 * The keys are the kinds that `downloadEreceipt` accepts, so a further kind only needs an entry
 * here.
 */
const receipts = { internal: "payments/transfers/internal/{id}", domestic: "payments/payouts/domestic/{id}" } as const;

export const downloadEreceipt = (id: string, kind: keyof typeof receipts): Promise<unknown> =>
  baseService.downloadFile({ url: `${receipts[kind]}?media=application/pdf` }, { id });

export const fetchGreenCertificate = (tdAccountNo: string): Promise<GreenCertificate> =>
  baseService.fetch({ url: "tddetails/greenCertificate", query: { tdAccountNo }, version: "cz/v1" });
