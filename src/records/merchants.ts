import type { Answer, Numbered } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** Somebody who may hand payments of his customers to the bank. */
export interface Merchant {
  merchantCode: string;
  merchantDescription: string;
  /** A customer's account, or one of the bank's own. */
  accountType: "CSA" | "GL";
  accountId?: string;
  staticUrl?: string;
  dynamicUrl?: string;
  isNew?: boolean;
}

export const searchMerchants = (criteria?: Pick<Merchant, "merchantCode" | "merchantDescription">): Promise<readonly Merchant[]> =>
  fetchOnlyList({ url: "payments/merchants", query: criteria });

/** How a merchant's payments differ from those of others. */
export type MerchantType = "OTHER" | "GBM" | "EIPO" | "IRCTC" | "RJIO" | "EMITRA" | "IVL" | "PRELOGIN";

/** What a merchant tells beside what all of them do. */
export interface FreeField {
  reqFieldName: string;
  value?: string;
}

/** What a merchant has asked the customer to pay. */
export interface MerchantOrder {
  merchantCode: string;
  merchRefNbr: string;
  txnAmt?: Amount;
  txnScAmt: Amount;
  fldDatTimeTxn?: string;
  /** The account that the merchant knows the customer by. No other one pays him, unless the flag beside it is "N". */
  fldAcctNo?: Identifier;
  userAccountFlag?: "N" | (string & {});
  freeFieldList?: FreeField[];
}

/** What became of it, as the merchant is told. */
export type OrderEnd = "SUCCESS" | "CANCELLED" | "PENDING";

/** Where the customer goes on to, at the merchant's. */
interface Leading {
  refLinks?: { href: string }[];
}

export const merchantAddress = ({ refLinks }: Leading): string | undefined => refLinks?.[0]?.href;

/** What the bank says of a payment that was made. */
export interface Paid {
  bankRefNo?: string;
  cinNo?: string;
  payDateTime?: string;
  confirmStatus?: "Successful" | "Failed" | (string & {});
}

/** How a request was answered: who loads the page anew afterwards learns it, and finds back to the merchant. */
export interface Ended extends Leading, Partial<Numbered> {
  /** How an order has ended. Without it the customer is asked to pay: the server refuses what was paid already. */
  end?: OrderEnd;
  /** Somebody else has paid it, or waits to. */
  byAnother?: boolean;
  transferStatus?: Paid;
}

/** What a merchant has asked the customer to pay, and what came of it. */
export interface MerchantRequest extends MerchantOrder, Ended {}

/** A merchant's request can be answered once only: what another page has read of it isn't shared. */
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

/** Asks how a request has ended, maybe by another page or before an answer was lost. */
async function lookUpRequest(epiRefId: string) {
  const request = await fetchMerchantRequest(epiRefId);
  return request.end && { ...request, status: { result: "SUCCESSFUL" } };
}

/**
 * Has the bank check the payment and keep it for the customer's word, or gives the request up. No money moves. Where the order was paid meanwhile,
 * in another window or by somebody else, the answer is how it ended.
 */
export const initiatePayment = (payment: EPIModel): Promise<Answer<Ended & { paymentId: string }>> =>
  baseService.add({
    url: "payments/transfers/external",
    body: payment,
    repeatable: true,
    findOutcome: () => lookUpRequest(payment.epiRefId),
  });

/** Makes the payment, or gives it up. */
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

/** How a request has ended. Whoever cancels what was paid before learns that. */
export const endingOf = (answer: Answer<Ended>, end: OrderEnd): Ended & { end: OrderEnd } => ({
  end: answer.getResponseStatus() === 202 ? "PENDING" : end,
  ...answer,
});
