import { emptyToNull } from "@/base-models/left-out";
import { localCurrency, rounded } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** What is sent to pay by a code. */
export interface ScanToPay {
  userReferenceNo: string;
  purpose: string;
  purposeText: string;
  amount: Amount;
  debitAccountId: { value: string };
  status: string;
  beneCode: string;
}

/** What a code may say. It is outside input: only what has the right form counts, and who is paid the bank tells. */
interface Code {
  beneCode: string;
  amount: number | null;
}

export function readCode(text: string): Code | undefined {
  try {
    const { beneCode, amount } = JSON.parse(text);
    if (typeof beneCode !== "string" || !/^[\w-]{1,35}$/.test(beneCode)) return undefined;
    // A merchant's program may have reckoned 0.1 + 0.2 = 0.30000000000000004.
    const asked = typeof amount === "number" ? rounded(amount, localCurrency()) : 0;
    return { beneCode, amount: asked > 0 ? asked : null };
  } catch {
    return undefined;
  }
}

/** The name of whoever is paid by a code; none where the bank doesn't know him. */
export const fetchBeneficiary = (beneCode: string): Promise<string | undefined> =>
  fetchRecord("name", { url: "payments/transfers/qrCode/beneficiaries/{beneCode}", optional: 404 }, { beneCode });

export const makePayment = (payment: ScanToPay): Promise<Answer<{ externalReferenceId?: string }>> =>
  baseService.add({ url: "payments/transfers/qrCode", dedupeKey: [payment.beneCode], body: emptyToNull(payment) });
