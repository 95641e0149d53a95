import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { DeliveryAddress } from "@/records/locations";

/** The party that bears the charges of an international payment. `OUR`: the payer, `SHA`: both, `BEN`: the payee. */
export type Charges = "OUR" | "SHA" | "BEN";

/** Details that payments and payment instructions have in common. */
export interface KeptPayment {
  transactionType: "SELFFT" | "INTERNALFT" | "DOMESTICFT" | "INTERNATIONALFT" | "BILLPAYMENT" | "DONATION" | (string & {});
  referenceNumber: string;
  creationDate: string;
  amount: Amount;
  /** The amount that is debited, including charges. Missing if it's the same as `amount`. */
  debitAmount?: Amount;
  chargesAmount?: Amount;
  exchangeRate?: number;
  dealNumber?: string;
  charges?: Charges;
  debitAccountId: Identifier;
  /** The payee's account. Missing for bills, demand drafts, and money that is sent to an email address or mobile number. */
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
    /** For UPI: the address that pays. `creditVpaId` is the address that is paid. */
    debitVpaId?: string;
    creditVpaId?: string;
  };
}

/** `PVN`: not confirmed yet, `SNT`: sent, `COM`: completed, `TOT`: timed out, `ERR`: failed. */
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
  /** The amount to be paid. */
  amount: Amount;
  /** Missing if the account is in the currency of the payment. */
  exchangeRate?: number;
  /** For international payments. */
  chargesAmount?: Amount;
  debitAmount: Amount;
}

/** A single payment. The review has to show who is paid, as approvers decide by that. */
export interface ToldPayment extends Payment {
  payeeAccountName: string;
}

/** A single payment to an account. */
export interface ToldTransfer extends ToldPayment {
  creditAccountId: Identifier;
}

/** Calculates what a payment will cost in the currency of the account that pays. Some banks don't offer this. */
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
  /** Missing if no limits apply. */
  amountRange?: { minTransaction: Amount; maxTransaction: Amount };
  /** How many more payments the user can make. */
  maxCount?: number;
}

export const fetchAvailableLimits = (taskCode: string, payeeId = ""): Promise<AvailableLimits> =>
  baseService.fetch(
    { url: "me/availableLimits/{taskCode}", query: { payeeId, accessPointValue: "APINTERNET", networkType: "" }, showMessage: false },
    { taskCode },
  );

/**
 * `20`: daily, `30`: weekly, `40`: every two weeks, `50`: monthly, `60`: every two months, `70`: quarterly, `80`: half-yearly, `90`:
 * yearly.
 */
export type Frequency = "20" | "30" | "40" | "50" | "60" | "70" | "80" | "90";

export interface Schedule {
  /** Missing if the payment is made only once. */
  frequency?: Frequency;
  startDate: string;
  endDate?: string;
  instances?: number;
}

export interface Instruction extends KeptPayment, Schedule {
  instructionId: string;
  /** `PVN`: not confirmed yet, `ACT`: active, `STP`: stopped, `END`: ended. */
  status: "PVN" | "ACT" | "STP" | "END";
  nextDate?: string;
  /** The payments that were made by this instruction, the newest first. */
  executions?: Payment[];
}

/** An instruction, as returned by itself and in lists. */
export interface ToldInstruction extends Instruction {
  payeeAccountName: string;
}
