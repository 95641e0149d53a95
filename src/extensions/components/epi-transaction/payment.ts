import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { URL } from "@/framework/constants/constants-external-payment";
import type { Amount } from "@/framework/elements/api/display/value";

export type MerchantType = "OTHER" | "GBM" | "EIPO" | "IRCTC" | "RJIO" | "EMITRA" | "IVL" | "PRELOGIN";

export interface FreeField {
  reqFieldName: string;
  value: string;
}

/** What a merchant has asked the customer to pay. */
export interface MerchantRequest {
  merchantType: MerchantType;
  merchantCode: string;
  merchRefNbr: string;
  txnAmt?: Amount;
  txnScAmt: Amount;
  fldDatTimeTxn?: string;
  fldAcctNo?: { displayValue: string };
  userAccountFlag?: string;
  freeFieldList?: FreeField[];
  merchantChallanURL?: string;
  listAccountAndSC?: { account: { value: string }; paymentGatewayCharges: { amount: number } }[];
}

/** The same for a payment from the customer's wallet: the bank has prepared it. */
interface WalletRequest {
  merchantType: "PRELOGIN";
  externalTransferTxnResponse: {
    transferDetails: { merchantCode: string; transactionAmount: Amount; serviceCharges: { amount: number }; walletMobileNo?: string };
  };
  paymentId: string;
  walletBalance?: Amount;
}

export type Asked = MerchantRequest | WalletRequest;

/** A merchant's request can be answered once only: what another page has read of it isn't shared. */
export const fetchRequest = (epiRefId: string): Promise<Asked> =>
  baseService.fetch({ url: URL.GET_MERCHANT_TRANSFER_DATA, throttle: false }, { epiRefId });

/** Where the customer goes on to, at the merchant's. */
interface Leading {
  refLinks?: { href: string }[];
}
export const addressOf = ({ refLinks }: Leading): string | undefined => refLinks?.[0]?.href;

export interface EPIModel {
  epiRefId: string;
  transferDetails: {
    merchantCode: string;
    transactionAmount: Amount;
    serviceCharges: { amount: number };
    debitAccountId: { value: string };
    status?: "CAN";
    partyId: string;
    remark: string;
  };
}

/** Has the bank check the payment and keep it for the customer's word. No money moves. */
export const initiatePayment = (payment: EPIModel): Promise<Answer<Leading & { paymentId: string }>> =>
  baseService.add({ url: URL.INITIATE_EXTERNAL_PAYMENT, data: JSON.stringify(payment), repeatable: true });

export const readMerchant = (paymentId: string): Promise<unknown> => baseService.fetch({ url: URL.VERIFY_EXTERNAL_PAYMENT }, { paymentId });

/** What the bank says of a payment that was made. */
export interface Paid {
  bankRefNo?: string;
  cinNo?: string;
  payDateTime?: string;
  confirmStatus?: string;
}

/** Makes the payment, or gives it up. */
export const verifyPayment = (
  paymentId: string,
  model: { merchantCode: string; status?: "CAN" },
): Promise<Answer<Leading & { transferStatus?: Paid }>> =>
  baseService.add({ url: URL.VERIFY_EXTERNAL_PAYMENT, data: JSON.stringify(model), repeatable: model.status === "CAN" }, { paymentId });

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

export const getOfferCouponDetails = (merchantCode: string): Promise<Answer<CouponOffer>> =>
  baseService.add({ url: "epi/coupons", version, data: JSON.stringify({ merchantCode }), repeatable: true, showMessage: false });

export interface VerifiedCoupon {
  company: string;
  publicId: string;
  description: string;
}

export const verifyCoupon = (merchantReferenceNo: string, publicId: string): Promise<Answer<VerifiedCoupon>> =>
  baseService.add({ url: "epi/coupons/verify", version, data: JSON.stringify({ merchantReferenceNo, publicId }), repeatable: true });

/** Whether coupons are offered from the next payment on. The payment goes on under the reference that comes back. */
export const savePreference = (preference: {
  enablecoupon: boolean;
  userid: string;
  customerid: string;
  epiRefid: string;
}): Promise<Answer<{ epiRefid: string }>> =>
  baseService.add({ url: "epi/coupons/preference", version, data: JSON.stringify(preference), repeatable: true });
