import { inLine } from "@/base-models/formatters";
import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** An account from which an applicant can pay. */
export interface OwnAccount {
  id: Identifier;
  currencyCode?: string;
  displayName?: string;
  /** Where it is kept. */
  branchName?: string;
}

const fetchAccounts = (where: "internal" | "external"): Promise<readonly OwnAccount[]> =>
  fetchList("accounts", { url: "parties/me/accounts/dda/{where}" }, { where });

export const fetchOwnAccounts = () => fetchAccounts("internal");

/** The user's accounts at other banks. */
export const fetchLinkedAccounts = () => fetchAccounts("external");

export const accountOptions = (accounts: readonly OwnAccount[]) =>
  accounts.map(({ id: { value, displayValue }, displayName }) => ({
    value,
    label: inLine([displayValue, displayName]),
  }));
