import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { SourceKind } from "@/framework/elements/api/accounts/payment-sources";
import type { BillerRelationship } from "@/records/biller-registrations";
import type { BillerType } from "@/records/billers";

/** A payment to a biller, as the bank takes and lists it. Dates are local, without a zone. */
export interface BillerPaymentDetails {
  id: string | null;
  /** The account, or the card's number. */
  debitAccount: { value: string | null; displayValue: string | null };
  customerName: string | null;
  billerRegistrationId: string | null;
  billAmount: { currency: string | null; amount: number | null };
  paymentDate: string | null;
  planId: string | null;
  billerId: string | null;
  location: string | null;
  billerName: string | null;
  billId: string | null;
  partyId: string | null;
  /** Of a credit card: the last day on which it holds. */
  cardExpiryDate: string | null;
  paymentStatus: PaymentStatus;
  billPaymentRelDetails: readonly BillerRelationship[];
  paymentType: SourceKind | null;
  payLater: "true" | "false";
  recurring: "true" | "false";
  billerType: BillerType | "QUICK_RECHARGE" | null;
  locationId: string | null;
  categoryId: string | null;
  category: string | null;
  paymentHostStatus: string | null;
  billerRegistration: { billerNickName: string; autopayInstructions: { frequency: string | null; endDate: string | null } };
}

/** Sent, completed, pending, timed out, failed. */
export type PaymentStatus = "SNT" | "COM" | "PND" | "TOT" | "ERR";

export const getNewModel = (): BillerPaymentDetails => ({
  id: null,
  debitAccount: { value: null, displayValue: null },
  customerName: null,
  billerRegistrationId: null,
  billAmount: { currency: null, amount: null },
  paymentDate: null,
  planId: null,
  billerId: null,
  location: null,
  billerName: null,
  billId: null,
  partyId: null,
  cardExpiryDate: null,
  paymentStatus: "COM",
  billPaymentRelDetails: [],
  paymentType: null,
  payLater: "false",
  recurring: "false",
  billerType: null,
  locationId: null,
  categoryId: null,
  category: null,
  paymentHostStatus: null,
  // The bank has always been sent this word where there is no nickname.
  billerRegistration: { billerNickName: "null", autopayInstructions: { frequency: null, endDate: null } },
});

export const billPayment = (payment: BillerPaymentDetails): Promise<Answer<{ referenceNumber: string }>> =>
  baseService.add({ url: "ebillPayments", data: JSON.stringify(payment) });

/** A day as the bank takes it. */
export const localDateTime = (day: string): string => `${day.slice(0, 10)}T00:00:00`;

/** The last day of a card's month: of "02/2028" the 29th. */
export function lastDayOf(month: string): string {
  const [number, year] = month.split("/").map(Number) as [number, number];
  const day = new Date(Date.UTC(year, number, 0)).toISOString();
  return localDateTime(day);
}
