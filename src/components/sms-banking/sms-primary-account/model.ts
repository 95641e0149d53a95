import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

export interface Preference {
  status?: object;
  /** The primary account of each entity. It is read with its masked number and sent without. */
  operativeAccount?: { determinantValue: string; accountId: Identifier | string }[];
}

interface DemandDeposit {
  id: Identifier;
  ddaAccountType: string;
  partyName: string;
  accountNickname?: string;
}

interface PrimaryAccount {
  accountTypeAndNumber: string;
  partyName: string;
  nickName: string;
  accountId: string;
}

export const mePreference = (): Promise<Preference> => baseService.fetch({ url: "me/preferences?userID" });

export async function getDemandDeposits(): Promise<PrimaryAccount[]> {
  const accounts: DemandDeposit[] = await fetchList("accounts", { url: "accounts/demandDeposit" });
  return accounts.map(({ id, ddaAccountType, partyName, accountNickname }) => ({
    accountTypeAndNumber: `${id.displayValue}-${ddaAccountType}`,
    partyName,
    nickName: accountNickname || "-",
    accountId: id.value,
  }));
}

export const updatePreference = (preference: Preference): Promise<object> =>
  baseService.update({ url: "me/preferences", body: preference });
