import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";

/** A request from an external application, either to read accounts until a date or to make one payment. */
export interface ConsentRequest {
  touchPointName?: string;
  validUntil?: string;
  payment?: { amount: Amount; merchantName: string; paymentReference: string; sortCode: string };
  accounts?: Account[];
}

/**
 * The page where the customer continues. The bank takes the address from the application's registration, unless it redirects the customer
 * itself.
 */
export interface Decided {
  redirectURI?: string;
}

export const fetchConsentRequest = (consentId: string): Promise<ConsentRequest> =>
  baseService.fetch({ url: "accounts", query: { consentId } });

export const denyConsent = (consentId: string): Promise<Decided> => baseService.remove({ url: "accounts/{consentId}" }, { consentId });

export const postAccounts = (consent: { consentId: string; accounts: string[] }, state: string): Promise<Decided> =>
  baseService.add({ url: "authz", query: { act: "1", state }, version: "oauth2", apiType: "extended", body: consent });
