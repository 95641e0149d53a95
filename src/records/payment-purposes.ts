import { fetchList } from "@/base-models/service-base";

/** What a payment can be for. */
export interface PaymentPurpose {
  code: string;
  description: string;
}

/** All purposes, or those that the bank has for one way to pay. Some keep none. */
export const fetchPaymentPurposes = (taskCode?: string): Promise<PaymentPurpose[]> =>
  fetchList("purposeList", { url: "purposes/PC", query: { taskCode }, optional: 404 });
