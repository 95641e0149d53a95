import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { ListedBillPayment } from "@/records/bill-payments";

/**
 * A period by its code. `CPR`: the current one, `L1M`: the previous month, `LQT`: the previous quarter, `SPD`: from `fromDate` to `toDate`.
 */
export interface BillPaymentPeriod {
  searchBy: "CPR" | "L1M" | "LQT" | "SPD";
  fromDate: string;
  toDate: string;
}

export const fetchPayments = (period: BillPaymentPeriod): Promise<readonly ListedBillPayment[]> =>
  fetchOnlyList({ url: "ebillPayments", query: { ...period } });

export const downloadStatement = (period: BillPaymentPeriod, media: string, mediaFormat: string): Promise<void> =>
  baseService.downloadFile({ url: "ebillPayments", query: { ...period, media, mediaFormat } });
