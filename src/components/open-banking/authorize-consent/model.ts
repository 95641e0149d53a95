import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";

/** What an outside application asks the customer for: to read accounts until a day, or to pay once. */
export interface ConsentRequest {
  touchPointName?: string;
  validUntil?: string;
  payment?: { amount: Amount; merchantName: string; paymentReference: string; sortCode: string };
  accounts?: Account[];
}

/** Where the customer goes on. The bank knows it from the application's registration, if it doesn't lead him there itself. */
export interface Decided {
  redirectURI?: string;
}

export const fetchConsentRequest = (consentId: string): Promise<ConsentRequest> =>
  baseService.fetch({ url: "accounts", query: { consentId } });

export const denyConsent = (consentId: string): Promise<Decided> => baseService.remove({ url: "accounts/{consentId}" }, { consentId });

export const postAccounts = (consent: { consentId: string; accounts: string[] }, state: string): Promise<Decided> =>
  baseService.add({ url: "authz", query: { act: "1", state }, version: "oauth2", apiType: "extended", body: consent });
