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
  // If there is no nickname, the bank has always been sent this word.
  billerRegistration: { billerNickName: "null", autopayInstructions: { frequency: null, endDate: null } },
});

export const billPayments = { url: "ebillPayments" } as const;

export interface PaidBill extends Numbered {
  externalReferenceId?: string;
  /** The amount that was paid, and when, if the bank returns this. */
  billPayment?: { billAmount?: Amount; paymentDate?: string };
}

export const billPayment = (payment: BillerPaymentDetails): Promise<Answer<PaidBill>> =>
  baseService.add({ ...billPayments, dedupeKey: billOf(payment), body: payment });

/** Identifies a bill by its biller and the customer's identifiers, even if the biller wasn't added. */
const billOf = ({ billerId, billPaymentRelDetails = [] }: BillerPaymentDetails) => [
  billerId,
  ...billPaymentRelDetails.map(({ value }) => value),
];

/**
 * True for the expiry date of a card: `02/2028`, `02/28` as on the card, or without the slash, which is missing on a phone's number keys.
 */
export const isMonth = (typed: string): boolean => /^(0[1-9]|1[0-2])\/?(20)?\d\d$/.test(typed);

/** Returns the last day of such a month, e.g. 29 February for `02/2028`. */
export const lastDayOf = (month: string): string =>
  localDateTime(dayOf(new Date(2000 + Number(month.slice(-2)), Number(month.slice(0, 2)), 0)));
