import { dayOf, localDateTime } from "@/base-models/dates";
import type { Answer, Numbered } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { BillerPaymentDetails } from "@/records/bill-payments";

export const newBillPayment = (): BillerPaymentDetails => ({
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

export interface PaidBill extends Numbered {
  externalReferenceId?: string;
  /** What the bank has paid, and when, if it tells. */
  billPayment?: { billAmount?: Amount; paymentDate?: string };
}

export const billPayment = (payment: BillerPaymentDetails): Promise<Answer<PaidBill>> =>
  baseService.add({ ...billPayments, dedupeKey: billOf(payment), body: payment });

/** A bill, whether its biller is kept or not. */
const billOf = ({ billerId, billPaymentRelDetails = [] }: BillerPaymentDetails) => [
  billerId,
  ...billPaymentRelDetails.map(({ value }) => value),
];

/** A card's month as people type it: "02/2028", "02/28" as on the card, or without the slash, which a phone's keys for numbers lack. */
export const isMonth = (typed: string): boolean => /^(0[1-9]|1[0-2])\/?(20)?\d\d$/.test(typed);

/** The last day of such a month: of "02/2028" the 29th. */
export const lastDayOf = (month: string): string =>
  localDateTime(dayOf(new Date(2000 + Number(month.slice(-2)), Number(month.slice(0, 2)), 0)));
