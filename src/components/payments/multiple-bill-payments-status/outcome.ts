import type { PaymentRequest } from "@/components/bill-payments/bill-review";

/** What has become of one of several payments. */
export interface Outcome {
  request: PaymentRequest;
  /** Of its own answer. */
  status: number;
  referenceNo?: string;
  hostReferenceNo?: string;
  failureReason?: string;
}
