import type { AboutPayment } from "@/components/bill-payments/bill-review";
import type { PaymentForm } from "@/components/bill-payments/payment-form";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import type { BillerRegistration } from "@/records/biller-registrations";

export interface PaymentRequest {
  payment: BillerPaymentDetails;
  about: AboutPayment;
  /** The biller and the entries from which the payment was created. */
  registration: BillerRegistration;
  paying: PaymentForm;
}

/** The outcome of one of several bill payments. */
export interface BillOutcome {
  request: PaymentRequest;
  /** The HTTP status of this payment's part of the response. */
  status: number;
  referenceNo?: string;
  hostReferenceNo?: string;
  failureReason?: string;
}
