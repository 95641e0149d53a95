import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { BillPaymentStatus } from "@/records/bill-payments";
import type { Amount, Identifier } from "@/records/values";

export interface ListedPayment {
  id: string;
  paymentDate: string;
  billerName: string;
  category: string;
  billAmount: Amount;
  referenceNumber: string;
  paymentStatus: BillPaymentStatus;
  debitAccount: Identifier;
}

/** A period by its code, or days of its own ("SPD"). */
export interface BillPaymentPeriod {
  searchBy: "CPR" | "L1M" | "LQT" | "SPD";
  fromDate: string;
  toDate: string;
}

export const fetchPayments = (period: BillPaymentPeriod): Promise<readonly ListedPayment[]> =>
  fetchList("billPaymentDTOs", { url: "ebillPayments", query: { ...period } });

export const downloadStatement = (period: BillPaymentPeriod, media: string, mediaFormat: string): Promise<void> =>
  baseService.downloadFile({ url: "ebillPayments", query: { ...period, media, mediaFormat } });
