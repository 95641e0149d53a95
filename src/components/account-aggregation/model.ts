import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { ExternalAccount, ExternalBank } from "@/records/external-accounts";

export const fetchExternalBanks = (): Promise<ExternalBank[]> => fetchList("externalBankDTOs", { url: "externalBanks" });

/**
 * Starts the request for access to the customer's accounts at another bank. The response contains the address at which the customer logs in
 * there and agrees.
 */
export const requestAuthorization = (bankCode: string): Promise<{ authorizationUrl: string; state: string }> =>
  baseService.add({ url: "accesstokens/authorizations", repeatable: true, body: { bankCode } });

export const registerBank = (code: string, state: string): Promise<Answer> =>
  baseService.add({ url: "accesstokens", repeatable: true, body: { code, state } });

export const unregisterBank = (bankCode: string): Promise<Answer> => baseService.remove({ url: "accesstokens/{bankCode}" }, { bankCode });

export const linkAccount = ({ bankCode, id }: ExternalAccount, linked: boolean): Promise<Answer> =>
  baseService.patch({ url: "externalBankAccounts/{accNo}", body: { bankCode, linked } }, { accNo: id.value });

/** A payee's account, identified by its number and bank code. It can also belong to the customer. */
export interface AnotherAccount {
  accountNumber: string;
  accountType: "CSA" | "TRD" | "LON";
  bankCode: string;
}

export interface Transfer {
  /** The bank from which the money is transferred. */
  bankCode: string;
  /** The customer's account at this bank that gets the money. Missing if another account gets it. */
  toAccount?: string;
  beneficiary?: AnotherAccount;
  /** The payment network by which another account is paid. */
  network?: string;
  amount: Amount;
  purpose: string;
  comment: string;
}

export const transfer = (accNo: string, payment: Transfer): Promise<Answer> =>
  baseService.add(
    {
      url: "externalBankAccounts/{accNo}/transfers",
      dedupeKey: [payment.toAccount ?? payment.beneficiary?.accountNumber, payment.beneficiary?.bankCode],
      body: payment,
    },
    { accNo },
  );
