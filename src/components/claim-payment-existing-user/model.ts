import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import type { AliasType, ClaimablePayment } from "@/records/claims";
import type { Having } from "@/records/values";

interface GlobalPayee {
  version: number;
  uid?: string;
  /** Missing where nobody is known by it yet. */
  aliasValue?: string;
}

export const readUser = (aliasValue: string, aliasType: AliasType): Promise<GlobalPayee> =>
  fetchRecord("globalPayee", { url: "payments/globalPayees/{aliasValue}", query: { aliasType } }, { aliasValue });

export const createUser = (payee: object): Promise<GlobalPayee> =>
  baseService.add({ url: "payments/globalPayees", data: JSON.stringify(payee), repeatable: true });

export const confirmUser = (aliasValue: string, account: object): Promise<Answer> =>
  baseService.update({ url: "payments/globalPayees/{aliasValue}", data: JSON.stringify(account), repeatable: true }, { aliasValue });

export const fetchClaim = (paymentId: string): Promise<Having<ClaimablePayment, "account">> =>
  fetchRecord("claim", { url: "payments/claims/{paymentId}" }, { paymentId });

export const confirmPayment = (paymentId: string): Promise<Answer<{ transactionNumber?: string }>> =>
  baseService.patch({ url: "payments/claims/{paymentId}" }, { paymentId });
