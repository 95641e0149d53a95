/*
 * Reads and updates the user's consents for third parties, and reads the accounts that can be
 * chosen in them. The accounts are grouped by type, and their labels are made longer only where
 * two in a group would look the same.
 */
import { joinTexts } from "@/base-models/formatters";
import { restoreEmpty } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { accountText, balanceOf } from "@/framework/elements/api/accounts/account";
import { fetchAccountList } from "@/framework/elements/api/accounts/account-list";
import { valueAsText } from "@/framework/elements/api/display/value";
import { type Account, productName } from "@/records/accounts";
import type { Consent } from "@/records/consents";

export interface AccountOptions {
  kind: "currentAndSavings" | "termDeposits" | "loan";
  options: { value: string; label: string }[];
}

const url = "me/thirdPartyConsents";

export async function fetchConsents(): Promise<Consent[]> {
  const consents: Consent[] = await fetchList("consents", { url, lists: ["accounts"] });
  // Puts back a list of accounts that was left out because it was empty, so that callers can
  // search it without a check.
  return consents.map((consent) => restoreEmpty(consent, { accounts: [] }));
}

/**
 * Sends the whole consent except its description, which is taken out here.
 */
export const updateConsent = ({ description: _, ...consent }: Consent): Promise<Answer> => baseService.update({ url, body: consent });

const addresses: [kind: AccountOptions["kind"], address: string][] = [
  ["currentAndSavings", "demandDeposit"],
  ["termDeposits", "deposit"],
  ["loan", "loan"],
];

/** Returns the account's number and nickname. If another account has the same ones, adds the product's name and the balance. */
function labelOf(account: Account, others: readonly Account[]): string {
  const label = accountText(account);
  // The account is itself among the others, so one match means that its label is unique. If two
  // accounts look alike, both find two matches and both get the longer label.
  if (others.filter((other) => accountText(other) === label).length < 2) return label;
  return joinTexts([label, productName(account), valueAsText(balanceOf(account))]);
}

/** Reads the user's accounts by type. Types without accounts are left out. */
export async function fetchAccountOptions(): Promise<AccountOptions[]> {
  // The requests run at the same time, but the result keeps the order of addresses. If one fails,
  // the whole call fails.
  const kinds = await Promise.all(
    addresses.map(async ([kind, address]) => {
      const accounts: readonly Account[] = await fetchAccountList(address);
      return { kind, options: accounts.map((account) => ({ value: account.id.value, label: labelOf(account, accounts) })) };
    }),
  );
  return kinds.filter(({ options }) => options.length);
}
