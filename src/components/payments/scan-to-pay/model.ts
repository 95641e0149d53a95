import { emptyToNull } from "@/base-models/left-out";
import { localCurrency, rounded } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** A payment by QR code. */
export interface ScanToPay {
  userReferenceNo: string;
  purpose: string;
  purposeText: string;
  amount: Amount;
  debitAccountId: { value: string };
  status: string;
  beneCode: string;
}

/**
 * The content of a QR code. Anyone can make one, so values are only used if they have the right format, and the receiver's name comes from
 * the bank.
 */
interface Code {
  beneCode: string;
  amount: number | null;
}

export function readCode(text: string): Code | undefined {
  try {
    const { beneCode, amount } = JSON.parse(text);
    if (typeof beneCode !== "string" || !/^[\w-]{1,35}$/.test(beneCode)) return undefined;
    // Removes rounding errors of the merchant's software, e.g. in 0.30000000000000004.
    const asked = typeof amount === "number" ? rounded(amount, localCurrency()) : 0;
    return { beneCode, amount: asked > 0 ? asked : null };
  } catch {
    return undefined;
  }
}

/** The name of the beneficiary that a QR code stands for. Missing if the bank doesn't know the code. */
export const fetchBeneficiary = (beneCode: string): Promise<string | undefined> =>
  fetchRecord("name", { url: "payments/transfers/qrCode/beneficiaries/{beneCode}", optional: 404 }, { beneCode });

export const makePayment = (payment: ScanToPay): Promise<Answer<{ externalReferenceId?: string }>> =>
  baseService.add({ url: "payments/transfers/qrCode", dedupeKey: [payment.beneCode], body: emptyToNull(payment) });
