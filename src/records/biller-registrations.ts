import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { SourceKind } from "@/records/accounts";
import type { BillerType } from "@/records/billers";

/** An identifier by which a biller knows the customer, e.g. a consumer number, with the ID of its label. */
export interface BillerRelationship {
  labelId: string;
  value: string;
}

/** Frequencies of scheduled payments to a biller, in the order in which they are offered. */
export const billFrequencies = ["DAILY", "WEEKLY", "FORTNIGHTLY", "MONTHLY", "BIMONTHLY", "QUARTERLY", "SEMIANNUALLY", "YEARLY"] as const;

export type BillFrequency = "ONE_TIME" | (typeof billFrequencies)[number];

/** Instructions for auto pay, which pays each bill that the biller presents, or for scheduled payments. */
export interface AutoPayInstructions {
  paymentType?: SourceKind | null;
  debitAccount?: { value: string | null; displayValue: string | null };
  /** For auto pay: the maximum amount of one payment. */
  limitAmount?: { currency: string | null; amount?: number | null };
  startDate?: string | null;
  endDate?: string | null;
  frequency: BillFrequency | null;
}

/** The details that are sent to add a biller or to change it. */
export interface RegisterBillerDetails {
  billerId: string;
  billerNickName: string;
  customerName: string;
  category: { id: string };
  location: { id: string };
  autopay: "true" | "false";
  schedulePayment: "true" | "false";
  relationshipDetails?: readonly BillerRelationship[];
  autopayInstructions?: AutoPayInstructions;
  billerType: BillerType;
  /** Only sent when a registration is changed. */
  billerRegistrationId?: string;
}

/** A bill that a biller has presented. */
export interface Bill {
  billId?: string;
  billNumber?: string;
  billPeriod?: string;
  billDate?: string;
  dueDate: string;
  totalAmount: Amount;
  earlyPayDate?: string;
  earlyPayDiscount?: Amount;
  earlyPayBillAmount?: Amount;
  latePayCharges?: Amount;
  latePayBillAmount?: Amount;
  description?: string;
  /** The day by which scheduled payments will have paid the bill. Missing if they don't cover all of it. */
  payOn?: string;
}

/** A biller that the customer has added. */
export interface BillerRegistration extends Omit<RegisterBillerDetails, "autopay" | "schedulePayment" | "category"> {
  id: string;
  registrationStatus: "APPROVED" | "PENDING" | "REJECTED" | "SUSPENDED";
  autopay: boolean;
  schedulePayment: boolean;
  category?: { id: string; name: string; logo?: Identifier };
  ebill?: Bill;
}

export const fetchRegisteredBillers = (): Promise<readonly BillerRegistration[]> =>
  fetchList("billerRegistrationDTOs", { url: "registeredBillers", mockedUrl: "design-dashboard/data/bill-payments/my-bills" });

export const oneRegistration = { url: "registeredBillers/{billerRegistrationId}" } as const;

export const fetchBillerRegistration = (billerRegistrationId: string): Promise<BillerRegistration> =>
  fetchRecord("billerRegistration", oneRegistration, { billerRegistrationId });

export const fetchBillerNicknames = (): Promise<readonly Pick<BillerRegistration, "id" | "billerNickName">[]> =>
  fetchList("billerRegistrationDTOs", { url: "registeredBillers/userDetails", showMessage: false });

export const registerBiller = (details: RegisterBillerDetails): Promise<Answer> =>
  baseService.add({
    url: "registeredBillers",
    dedupeKey: [details.billerId, ...(details.relationshipDetails ?? []).map(({ value }) => value)],
    body: details,
  });

export const updateBiller = (details: RegisterBillerDetails): Promise<Answer> =>
  baseService.update({ ...oneRegistration, body: details }, { billerRegistrationId: details.billerRegistrationId });

export const deleteRegisteredBiller = (billerRegistrationId: string): Promise<Answer> =>
  baseService.remove(oneRegistration, { billerRegistrationId });
