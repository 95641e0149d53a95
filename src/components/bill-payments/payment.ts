import { localDateTime } from "@/base-models/dates";
import type { Answer, Numbered } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { BillerPaymentDetails } from "@/records/bill-payments";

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

export const billPayments = { url: "ebillPayments" } as const;

export const billPayment = (payment: BillerPaymentDetails): Promise<Answer<Numbered & { externalReferenceId?: string }>> =>
  baseService.add({ ...billPayments, body: payment });

/** The last day of a card's month: of "02/2028" the 29th. */
export function lastDayOf(month: string): string {
  const [number, year] = month.split("/").map(Number) as [number, number];
  const day = new Date(Date.UTC(year, number, 0)).toISOString();
  return localDateTime(day);
}
