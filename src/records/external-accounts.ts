import { tooLate } from "@/base-models/calls/reading";
import type { CallOptions } from "@/base-models/request";
import { fetchList, fetchOnlyList } from "@/base-models/service-base";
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
  /** True if the account is shown among the customer's accounts. */
  linked: boolean;
}

/** The customer's permission to read accounts at another bank. */
interface AccessToken {
  bankCode: string;
  bankName: string;
}

const samples = "design-dashboard/data/external-bank";

export const fetchAccessTokens = (): Promise<AccessToken[]> =>
  fetchList("accessTokenDTOs", { url: "accesstokens", showMessage: false, mockedUrl: `${samples}/access-tokens` });

export const fetchExternalAccounts = (bankCode: string, how?: CallOptions): Promise<ExternalAccount[]> =>
  fetchOnlyList({ url: "externalBankAccounts", query: { bankCode }, ...how, mockedUrl: `${samples}/external-accounts` });

/**
 * Returns a promise for the linked accounts at each other bank, for `readLists`: a bank that can't be reached doesn't affect the others.
 * Pass lists that are read in parallel as `beside`. Once the first of them has arrived, the names of these banks have 15 seconds left.
 */
export async function linkedLists(
  how?: CallOptions,
  beside: readonly Promise<unknown>[] = [],
): Promise<Promise<readonly ExternalAccount[]>[]> {
  try {
    const tokens = fetchAccessTokens();
    const accessTokenDTOs = await Promise.race([tokens, tooLate([tokens, ...beside])]);
    return accessTokenDTOs.map(async ({ bankCode }) => {
      const accounts = await fetchExternalAccounts(bankCode, how);
      return accounts.filter(({ linked }) => linked);
    });
  } catch (error) {
    return [Promise.reject(error)];
  }
}

/** Reads the linked accounts at all other banks that can be reached. */
export async function fetchLinkedExternalAccounts(): Promise<ExternalAccount[]> {
  const ends = await Promise.allSettled(await linkedLists());
  return ends.flatMap((end) => (end.status === "fulfilled" ? end.value : []));
}
