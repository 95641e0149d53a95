import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { DeliveryAddress } from "@/records/locations";

/** Who bears those of a payment abroad: the payer, both, or whoever is paid. */
export type Charges = "OUR" | "SHA" | "BEN";

/** What the bank tells of a payment, and of an instruction to pay. */
export interface KeptPayment {
  transactionType: "SELFFT" | "INTERNALFT" | "DOMESTICFT" | "INTERNATIONALFT" | "BILLPAYMENT" | "DONATION" | (string & {});
  referenceNumber: string;
  creationDate: string;
  amount: Amount;
  /** With charges, where it isn't the amount. */
  debitAmount?: Amount;
  chargesAmount?: Amount;
  exchangeRate?: number;
  dealNumber?: string;
  charges?: Charges;
  debitAccountId: Identifier;
  /** The account that is paid. None is known where a bill is paid, a draft issued, or money sent to an e-mail address or a mobile number. */
  creditAccountId?: Identifier;
  payeeId?: string;
  payeeGroupId?: string;
  payeeNickName?: string;
  payeeAccountName?: string;
  bankDetails?: { code: string; name: string };
  network?: "IMPS" | (string & {});
  purpose?: string;
  otherPurposeText?: string;
  remarks?: string;
  otherDetails?: {
    mobileNo?: string;
    mmid?: string;
    transferMode?: "EMAIL" | "MOBILE";
    transferValue?: string;
    payAtCity?: string;
    payAtCountry?: string;
    paymentDetails?: string;
    delivery?: { mode: "BRN" | "MAI" | (string & {}); branchCode?: string; address?: Partial<DeliveryAddress> };
    /** Of UPI: whose address pays, and whose is paid. */
    debitVpaId?: string;
    creditVpaId?: string;
  };
}

/** Not confirmed yet, sent, completed, timed out, failed. */
export type PaymentStatus = "PVN" | "SNT" | "COM" | "TOT" | "ERR";

export interface Payment extends KeptPayment {
  paymentId: string;
  status: PaymentStatus;
  failureReason?: string;
  valueDate: string;
  rrn?: string;
  uetr?: string;
}

export interface PaymentQuote {
  /** What is to be paid. */
  amount: Amount;
  /** Unless the account is kept in the payment's currency. */
  exchangeRate?: number;
  /** Of payments abroad. */
  chargesAmount?: Amount;
  debitAmount: Amount;
}

/** What a payment's own address tells: its review has to say who is paid, and an approver decides by it. */
export interface ToldPayment extends Payment {
  payeeAccountName: string;
}

/** Of one that goes to an account. */
export interface ToldTransfer extends ToldPayment {
  creditAccountId: Identifier;
}

/** What a payment costs in the currency of its account, where the bank tells it beforehand. */
export async function fetchPaymentQuote(
  amount: number,
  currency: string,
  from: string,
  charges = "",
  dealNumber = "",
): Promise<PaymentQuote | undefined> {
  const query = { amount, currency, from, charges, dealNumber };
  const { debitAmount, ...quote }: Partial<PaymentQuote> = await baseService.fetch({ url: "payments/quote", query, optional: 404 });
  return debitAmount && { ...quote, debitAmount, amount: { amount, currency } };
}

export interface AvailableLimits {
  approvalRequired?: boolean;
  /** Missing where no limits apply. */
  amountRange?: { minTransaction: Amount; maxTransaction: Amount };
  /** How many payments the user may still make. */
  maxCount?: number;
}

export const fetchAvailableLimits = (taskCode: string, payeeId = ""): Promise<AvailableLimits> =>
  baseService.fetch(
    { url: "me/availableLimits/{taskCode}", query: { payeeId, accessPointValue: "APINTERNET", networkType: "" }, showMessage: false },
    { taskCode },
  );

/** Daily, weekly, every two weeks, monthly, every two months, quarterly, half-yearly, yearly. */
export type Frequency = "20" | "30" | "40" | "50" | "60" | "70" | "80" | "90";

export interface Schedule {
  /** Without one the payment is made once. */
  frequency?: Frequency;
  startDate: string;
  endDate?: string;
  instances?: number;
}

export interface Instruction extends KeptPayment, Schedule {
  instructionId: string;
  /** Not confirmed yet, in force, stopped, ended. */
  status: "PVN" | "ACT" | "STP" | "END";
  nextDate?: string;
  /** What was paid by it, the newest first. */
  executions?: Payment[];
}

/** What the bank tells of an instruction, by itself and in the list. */
export interface ToldInstruction extends Instruction {
  payeeAccountName: string;
}
