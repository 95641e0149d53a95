import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** What money is sent to whose receiver's account isn't known. */
export type AliasType = "EMAIL" | "MOBILE" | "FACEBOOK" | "TWITTER";

/** A payment that waits for whoever it was sent to. */
export interface ClaimablePayment {
  amount: Amount;
  senderName: string;
  /** Its last day. */
  expiryDate: string;
  /** Where it is to go, once the receiver has said so. */
  account?: { payeeType: "INTERNAL" | "DOMESTIC"; accountId: string; bankCode?: string };
}

/** What proves that a payment is meant for the customer. */
interface Proof {
  paymentId: string;
  aliasType: AliasType;
  aliasValue: string;
  securityCode: string;
}

export const verifyClaimCode = (proof: Proof): Promise<ClaimablePayment> =>
  baseService.add({ url: "payments/claims/verification", body: proof, repeatable: true });
