import type { Answer, Numbered } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** A merchant whose customers can pay through the bank. */
export interface Merchant {
  merchantCode: string;
  merchantDescription: string;
  /** `CSA`: a customer's account, `GL`: one of the bank's own accounts. */
  accountType: "CSA" | "GL";
  accountId?: string;
  staticUrl?: string;
  dynamicUrl?: string;
  isNew?: boolean;
}

export const searchMerchants = (criteria?: Pick<Merchant, "merchantCode" | "merchantDescription">): Promise<readonly Merchant[]> =>
  fetchOnlyList({ url: "payments/merchants", query: criteria });

/** Types of merchants whose payments differ from those of `OTHER` merchants. */
export type MerchantType = "OTHER" | "GBM" | "EIPO" | "IRCTC" | "RJIO" | "EMITRA" | "IVL" | "PRELOGIN";

/** An additional field that not all merchants send. */
export interface FreeField {
  reqFieldName: string;
  value?: string;
}

/** A payment that a merchant requests from the customer. */
export interface MerchantOrder {
  merchantCode: string;
  merchRefNbr: string;
  txnAmt?: Amount;
  txnScAmt: Amount;
  fldDatTimeTxn?: string;
  /** The account that the merchant has on record for the customer. Only this account can pay, unless `userAccountFlag` is `N`. */
  fldAcctNo?: Identifier;
  userAccountFlag?: "N" | (string & {});
  freeFieldList?: FreeField[];
}

/** The outcome of an order, as reported to the merchant. */
export type OrderEnd = "SUCCESS" | "CANCELLED" | "PENDING";

/** The link back to the merchant. */
interface Leading {
  refLinks?: { href: string }[];
}

export const merchantAddress = ({ refLinks }: Leading): string | undefined => refLinks?.[0]?.href;

/** The bank's details of a completed payment. */
export interface Paid {
  bankRefNo?: string;
  cinNo?: string;
  payDateTime?: string;
  confirmStatus?: "Successful" | "Failed" | (string & {});
}

/** The outcome of a merchant's request, with the link back to the merchant. It's returned again if the customer reloads the page. */
export interface Ended extends Leading, Partial<Numbered> {
  /** The outcome of the order. If it's missing, the customer is asked to pay: the bank refuses orders that have already been paid. */
  end?: OrderEnd;
  /** True if another user has paid the order, or has requested a payment that awaits approval. */
  byAnother?: boolean;
  transferStatus?: Paid;
}

/** A payment that a merchant has requested from the customer, with its outcome. */
export interface MerchantRequest extends MerchantOrder, Ended {}

/**
 * Reads a merchant's request. This is never taken from the cache: a request can be answered only once, and another page may have done so.
 */
export const fetchMerchantRequest = <Asked extends object = MerchantRequest>(epiRefId: string): Promise<Asked> =>
  baseService.fetch({ url: "payments/transfers/merchantTransferData", query: { epiRefId }, throttle: false });

interface EPIModel {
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

/** Reads the outcome of a request, in case another page has answered it or the bank's response was lost. Undefined if there is none yet. */
async function lookUpRequest(epiRefId: string) {
  const request = await fetchMerchantRequest(epiRefId);
  return request.end && { ...request, status: { result: "SUCCESSFUL" } };
}

/**
 * Checks a payment and stores it until the customer confirms it, or cancels the request. No money is moved yet. If the order was paid in
 * the meantime, in another window or by another user, its outcome is shown instead.
 */
export const initiatePayment = (payment: EPIModel): Promise<Answer<Ended & { paymentId: string }>> =>
  baseService.add({
    url: "payments/transfers/external",
    body: payment,
    repeatable: true,
    findOutcome: () => lookUpRequest(payment.epiRefId),
  });

/** Makes the payment, or cancels it. */
export const verifyPayment = (
  paymentId: string,
  model: { merchantCode: string; status?: "CAN" },
  epiRefId: string,
): Promise<Answer<Ended>> =>
  baseService.add(
    {
      url: "payments/transfers/external/{paymentId}",
      body: model,
      repeatable: model.status === "CAN",
      findOutcome: () => lookUpRequest(epiRefId),
    },
    { paymentId },
  );

/**
 * Returns the outcome of a request. If the bank's response contains one, that counts: the order may have been paid before the customer
 * cancelled it.
 */
export const endingOf = (answer: Answer<Ended>, end: OrderEnd): Ended & { end: OrderEnd } => ({
  end: answer.getResponseStatus() === 202 ? "PENDING" : end,
  ...answer,
});
