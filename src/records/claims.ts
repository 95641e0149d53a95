import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** The type of address to which money is sent if the receiver's account isn't known. */
export type AliasType = "EMAIL" | "MOBILE" | "FACEBOOK" | "TWITTER";

/** A payment that the receiver still has to claim. */
export interface ClaimablePayment {
  amount: Amount;
  senderName: string;
  /** The last day on which the payment can be claimed. */
  expiryDate: string;
  /** The account that the receiver has chosen for the payment. */
  account?: { payeeType: "INTERNAL" | "DOMESTIC"; accountId: string; bankCode?: string };
}

/** Proof that a payment was sent to the customer. */
interface Proof {
  paymentId: string;
  aliasType: AliasType;
  aliasValue: string;
  securityCode: string;
}

export const verifyClaimCode = (proof: Proof): Promise<ClaimablePayment> =>
  baseService.add({ url: "payments/claims/verification", body: proof, repeatable: true });
