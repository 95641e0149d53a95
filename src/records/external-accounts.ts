import { baseService } from "@/base-models/service-base";
import type { Account, HoldingType } from "@/records/accounts";

/** Another bank that can be asked for the customer's accounts there. */
export interface ExternalBank {
  bankCode: string;
  bankName: string;
  oauthEnabled: boolean;
}

/** An account at another bank. */
export interface ExternalAccount extends Account {
  type: HoldingType;
  bankCode: string;
  bankName: string;
  /** Shown among the customer's accounts. */
  linked: boolean;
}

/** The customer's leave to read accounts at another bank. */
export interface AccessToken {
  bankCode: string;
  bankName: string;
}

export const fetchAccesstoken = (): Promise<{ accessTokenDTOs?: AccessToken[] }> =>
  baseService.fetch({ url: "accesstokens", showMessage: false });

export const fetchexternalbankAccounts = (bankCode: string): Promise<{ accounts?: ExternalAccount[] }> =>
  baseService.fetch({ url: "externalBankAccounts", query: { bankCode } });

const own = { fetchAccesstoken, fetchexternalbankAccounts };

/** The same for a widget that has samples of them, and that says by itself what it lacks. */
const inWidget: typeof own = {
  fetchAccesstoken: () =>
    baseService.fetchWidget({
      url: "accesstokens",
      showMessage: false,
      mockedUrl: "design-dashboard/data/external-bank/access-tokens",
    }),
  fetchexternalbankAccounts: (bankCode) =>
    baseService.fetchWidget({
      url: "externalBankAccounts",
      query: { bankCode },
      showMessage: false,
      mockedUrl: "design-dashboard/data/external-bank/external-accounts",
    }),
};

/** The linked accounts of each other bank, for `readLists`: one that can't be reached doesn't take the others with it. */
export async function linkedLists(sampled = false): Promise<Promise<readonly ExternalAccount[]>[]> {
  const read = sampled ? inWidget : own;
  try {
    const { accessTokenDTOs = [] } = await read.fetchAccesstoken();
    return accessTokenDTOs.map(async ({ bankCode }) => {
      const { accounts = [] } = await read.fetchexternalbankAccounts(bankCode);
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
