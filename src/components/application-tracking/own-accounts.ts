import { unlessFailed } from "@/base-models/calls/unless-failed";
import { joinTexts } from "@/base-models/formatters";
import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Account, fetchHoldings } from "@/records/accounts";
import { fetchLinkedExternalAccounts as fetchOutsideAccounts } from "@/records/external-accounts";

/** An account from which an applicant can pay. */
export interface OwnAccount {
  id: Identifier;
  currencyCode?: string;
  displayName?: string;
  /** The account's branch. For an account at another bank, the name of that bank. */
  branchName?: string;
}

/** Reads the accounts from which an applicant can pay. Only the lists of all accounts contain the currency, so it's added from there. */
async function readAccounts(where: "internal" | "external", readAll: () => Promise<readonly Account[]>): Promise<readonly OwnAccount[]> {
  const [payers, all] = await Promise.all([
    fetchList<OwnAccount, "parties/me/accounts/dda/{where}">("accounts", { url: "parties/me/accounts/dda/{where}" }, { where }),
    unlessFailed(readAll, []),
  ]);
  return payers.map((payer) => ({ ...payer, currencyCode: all.find(({ id }) => id.value === payer.id.value)?.currencyCode }));
}

export const fetchFundingAccounts = () => readAccounts("internal", fetchHoldings);

/** Reads the user's linked accounts at other banks. */
export const fetchLinkedAccounts = () => readAccounts("external", fetchOutsideAccounts);

export const ownAccountOptions = (accounts: readonly OwnAccount[]) =>
  accounts.map(({ id: { value, displayValue }, displayName }) => ({
    value,
    label: joinTexts([displayValue, displayName]),
  }));
