import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { WithRequired } from "@/base-models/values";
import type { AliasType, ClaimablePayment } from "@/records/claims";

interface GlobalPayee {
  version: number;
  /** Missing if the bank doesn't know the alias yet. */
  aliasValue?: string;
}

export const readUser = (aliasValue: string, aliasType: AliasType): Promise<GlobalPayee> =>
  fetchRecord("globalPayee", { url: "payments/globalPayees/{aliasValue}", query: { aliasType } }, { aliasValue });

/** Registers a new recipient at the bank and returns their ID. */
export async function createUser(payee: object): Promise<string> {
  const { uid }: { uid: string } = await baseService.add({ url: "payments/globalPayees", body: payee, repeatable: true });
  return uid;
}

/** Saves a recipient's account. The `If-Match` header contains the version of the record that is changed. */
export const confirmUser = <T extends { aliasValue: string }>(version: number, account: T): Promise<Answer> =>
  baseService.update(
    {
      url: "payments/globalPayees/{aliasValue}",
      body: account,
      headers: { "If-Match": `${version}` },
      repeatable: true,
    },
    { aliasValue: account.aliasValue },
  );

export const fetchClaim = (paymentId: string): Promise<WithRequired<ClaimablePayment, "account">> =>
  fetchRecord("claim", { url: "payments/claims/{paymentId}" }, { paymentId });

export const confirmPayment = (paymentId: string): Promise<Answer<{ transactionNumber?: string }>> =>
  baseService.patch({ url: "payments/claims/{paymentId}", dedupeKey: [paymentId] }, { paymentId });
