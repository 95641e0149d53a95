import type { AboutPayment } from "@/components/bill-payments/bill-review";
import type { PaymentForm } from "@/components/bill-payments/payment-form";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import type { BillerRegistration } from "@/records/biller-registrations";

export interface PaymentRequest {
  payment: BillerPaymentDetails;
  about: AboutPayment;
  /** What was entered for it. */
  registration: BillerRegistration;
  paying: PaymentForm;
}

/** What has become of one of several payments. */
export interface BillOutcome {
  request: PaymentRequest;
  /** Of its own answer. */
  status: number;
  referenceNo?: string;
  hostReferenceNo?: string;
  failureReason?: string;
}
