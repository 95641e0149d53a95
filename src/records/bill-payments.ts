import type { Amount, Identifier } from "@/base-models/values";
import type { SourceKind } from "@/records/accounts";
import type { BillerRelationship } from "@/records/biller-registrations";
import type { BillerType } from "@/records/billers";

/** A payment to a biller, as it's sent and returned. Dates are in local time, without a time zone. */
export interface BillerPaymentDetails {
  id: string | null;
  /** The account, or the card's number. */
  debitAccount?: { value: string | null; displayValue: string | null };
  customerName: string | null;
  billerRegistrationId: string | null;
  billAmount?: { currency: string | null; amount: number | null };
  paymentDate: string | null;
  planId: string | null;
  billerId: string | null;
  location: string | null;
  billerName: string | null;
  billId: string | null;
  partyId: string | null;
  /** For credit cards: the last day on which the card is valid. */
  cardExpiryDate: string | null;
  paymentStatus: BillPaymentStatus;
  billPaymentRelDetails?: readonly BillerRelationship[];
  paymentType: SourceKind | null;
  payLater: "true" | "false";
  recurring: "true" | "false";
  billerType: BillerType | "QUICK_RECHARGE" | null;
  locationId: string | null;
  categoryId: string | null;
  category: string | null;
  paymentHostStatus: string | null;
  billerRegistration: { billerNickName: string; autopayInstructions?: { frequency: string | null; endDate: string | null } };
}

/** `SNT`: sent, `COM`: completed, `PND`: pending, `TOT`: timed out, `ERR`: failed. */
type BillPaymentStatus = "SNT" | "COM" | "PND" | "TOT" | "ERR";

export interface ListedBillPayment {
  id: string;
  paymentDate: string;
  billerName: string;
  category: string;
  billAmount: Amount;
  referenceNumber: string;
  paymentStatus: BillPaymentStatus;
  /** Why the bank hasn't paid it. */
  failureReason?: string;
  debitAccount: Identifier;
}
