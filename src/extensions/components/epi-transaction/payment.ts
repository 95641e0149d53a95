import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Ended, MerchantRequest as ExternalRequest, MerchantType } from "@/records/merchants";

/** A merchant's request for a payment. */
export interface MerchantRequest extends ExternalRequest {
  merchantType: MerchantType;
  merchantChallanURL?: string;
  /** Only present once the customer has chosen the account. */
  debitAccountId?: Identifier;
  listAccountAndSC?: { account: { value: string }; paymentGatewayCharges: { amount: number } }[];
}

/** A payment from the customer's wallet, which the bank has prepared. */
interface WalletRequest extends Ended {
  merchantType: "PRELOGIN";
  externalTransferTxnResponse: {
    transferDetails: { merchantCode: string; transactionAmount: Amount; serviceCharges: { amount: number }; walletMobileNo?: string };
  };
  paymentId: string;
  walletBalance?: Amount;
}

export type AskedPayment = MerchantRequest | WalletRequest;

/** A merchant's request after the customer has prepared its payment. */
interface PreparedPayment extends MerchantRequest {
  epiRefId: string;
  remark?: string;
}

export const readMerchant = (paymentId: string): Promise<PreparedPayment> =>
  baseService.fetch({ url: "payments/transfers/external/{paymentId}" }, { paymentId });

export interface Coupon {
  storeLogoRectangleUrl: string;
  outlinkUrl: string;
  title: string;
  usesToday: number;
  publicId: string;
  description: string;
}

export interface CouponOffer {
  couponEnabledForUser: boolean;
  couponEnabledForMerchant: boolean;
  listCoupons?: Coupon[];
}

const version = "cz/v1";

export const fetchCouponOffer = (merchantCode: string): Promise<Answer<CouponOffer>> =>
  baseService.add({ url: "epi/coupons", version, body: { merchantCode }, readOnly: true, showMessage: false });

export interface VerifiedCoupon {
  company: string;
  publicId: string;
  description: string;
}

export const verifyCoupon = (merchantReferenceNo: string, publicId: string): Promise<Answer<VerifiedCoupon>> =>
  baseService.add({ url: "epi/coupons/verify", version, body: { merchantReferenceNo, publicId }, repeatable: true });

/** Sets whether coupons are offered from the next payment on. The current payment continues under the reference that is returned. */
export const savePreference = (preference: {
  enablecoupon: boolean;
  userid: string;
  customerid: string;
  epiRefid: string;
}): Promise<Answer<{ epiRefid: string }>> =>
  baseService.add({ url: "epi/coupons/preference", version, body: preference, repeatable: true });
