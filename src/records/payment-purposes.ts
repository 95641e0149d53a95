import { fetchList } from "@/base-models/service-base";

/** A purpose that a payment can have. */
export interface PaymentPurpose {
  code: string;
  description: string;
}

/** Lists all payment purposes, or only those for one type of payment. Some banks have none. */
export const fetchPaymentPurposes = (taskCode?: string): Promise<PaymentPurpose[]> =>
  fetchList("purposeList", { url: "purposes/PC", query: { taskCode }, optional: 404 });
