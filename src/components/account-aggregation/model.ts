import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { ExternalAccount, ExternalBank } from "@/records/external-accounts";
import type { Amount } from "@/records/values";

/** The customer's leave to read accounts at another bank. */
interface AccessToken {
  bankCode: string;
  bankName: string;
}

export const fetchExternalBanks = (): Promise<{ externalBankDTOs?: ExternalBank[] }> => baseService.fetch({ url: "externalBanks" });

export const fetchAccesstoken = (): Promise<{ accessTokenDTOs?: AccessToken[] }> =>
  baseService.fetchWidget({
    url: "accesstokens",
    showMessage: false,
    mockedUrl: "design-dashboard/data/external-bank/access-tokens",
  });

export const fetchexternalbankAccounts = (bankCode: string): Promise<{ accounts?: ExternalAccount[] }> =>
  baseService.fetchWidget({
    url: "externalBankAccounts",
    query: { bankCode },
    mockedUrl: "design-dashboard/data/external-bank/external-accounts",
  });

/** The linked accounts of each other bank, for `readLists`: one that can't be reached doesn't take the others with it. */
export async function linkedLists(): Promise<Promise<readonly ExternalAccount[]>[]> {
  try {
    const { accessTokenDTOs = [] } = await fetchAccesstoken();
    return accessTokenDTOs.map(async ({ bankCode }) => {
      const { accounts = [] } = await fetchexternalbankAccounts(bankCode);
      return accounts.filter(({ linked }) => linked);
    });
  } catch (error) {
    return [Promise.reject(error)];
  }
}

/** Those of them that can be reached now. */
export async function fetchLinkedAccounts(): Promise<ExternalAccount[]> {
  const ends = await Promise.allSettled(await linkedLists());
  return ends.flatMap((end) => (end.status === "fulfilled" ? end.value : []));
}

/** Begins the way to the other bank, where the customer signs in and agrees. */
export const requestAuthorization = (bankCode: string): Promise<{ authorizationUrl: string; state: string }> =>
  baseService.add({ url: "accesstokens/authorizations", repeatable: true, data: JSON.stringify({ bankCode }) });

export const registerBank = (code: string, state: string): Promise<Answer<AccessToken>> =>
  baseService.add({ url: "accesstokens", repeatable: true, data: JSON.stringify({ code, state }) });

export const unregisterBank = (bankCode: string): Promise<Answer> => baseService.remove({ url: "accesstokens/{bankCode}" }, { bankCode });

export const linkAccount = ({ bankCode, id }: ExternalAccount, linked: boolean): Promise<Answer> =>
  baseService.patch({ url: "externalBankAccounts/{accNo}", data: JSON.stringify({ bankCode, linked }) }, { accNo: id.value });

export const fetchPurposes = (): Promise<{ purposeList?: { code: string; description: string }[] }> =>
  baseService.fetch({ url: "purposes/PC" });

export interface Transfer {
  bankCode: string;
  toAccount: string;
  amount: Amount;
  purpose: string;
  comment: string;
}

export const transfer = (accNo: string, payment: Transfer): Promise<Answer> =>
  baseService.add({ url: "externalBankAccounts/{accNo}/transfers", data: JSON.stringify(payment) }, { accNo });
