import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { ExternalAccount, ExternalBank } from "@/records/external-accounts";

export const fetchExternalBanks = (): Promise<ExternalBank[]> => fetchList("externalBankDTOs", { url: "externalBanks" });

/** Begins the way to the other bank, where the customer signs in and agrees. */
export const requestAuthorization = (bankCode: string): Promise<{ authorizationUrl: string; state: string }> =>
  baseService.add({ url: "accesstokens/authorizations", repeatable: true, body: { bankCode } });

export const registerBank = (code: string, state: string): Promise<Answer> =>
  baseService.add({ url: "accesstokens", repeatable: true, body: { code, state } });

export const unregisterBank = (bankCode: string): Promise<Answer> => baseService.remove({ url: "accesstokens/{bankCode}" }, { bankCode });

export const linkAccount = ({ bankCode, id }: ExternalAccount, linked: boolean): Promise<Answer> =>
  baseService.patch({ url: "externalBankAccounts/{accNo}", body: { bankCode, linked } }, { accNo: id.value });

/** Somebody's account, or another one of the customer's, that is reached by its number and its bank's code. */
export interface AnotherAccount {
  accountNumber: string;
  accountType: "CSA" | "TRD" | "LON";
  bankCode: string;
}

export interface Transfer {
  /** Of the bank that pays. */
  bankCode: string;
  /** One of the customer's accounts here. */
  toAccount?: string;
  beneficiary?: AnotherAccount;
  /** By which another account is paid. */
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
