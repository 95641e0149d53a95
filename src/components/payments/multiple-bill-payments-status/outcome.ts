import type { PaymentRequest } from "@/components/bill-payments/registered-payment";

/** What has become of one of several payments. */
export interface Outcome {
  request: PaymentRequest;
  /** Of its own answer. */
  status: number;
  referenceNo?: string;
  hostReferenceNo?: string;
  failureReason?: string;
}
