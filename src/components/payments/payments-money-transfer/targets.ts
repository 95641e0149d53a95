import { readLists } from "@/base-models/calls/reading";
import { bidi, joinTexts } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { accountText } from "@/framework/elements/api/accounts/account";
import { fetchAccountList } from "@/framework/elements/api/accounts/account-list";
import { accountOptions } from "@/framework/elements/api/accounts/account-options";
import type { Account } from "@/records/accounts";
import { fetchPayeeGroups, type Payee, type PayeeType, payeeAccount, payeesWithAccounts } from "@/records/payees";
import { nls as common } from "@/resources/nls/payments-common";
import { type Way, ways } from "../payments";
import { nls } from "./texts";

/** A possible receiver of a transfer: a beneficiary or another account of the customer. */
export interface Target {
  /** The payee's id or the account's number. */
  value: string;
  label: string;
  about: string;
  way: Way;
  picture?: (Identifier | undefined)[];
  payee?: Payee;
  account?: Account;
}

const waysByType: Partial<Record<PayeeType, Way>> = {
  INTERNAL: "internal",
  DOMESTIC: "domestic",
  INTERNATIONAL: "international",
  PEERTOPEER: "peerToPeer",
};

const categories: Partial<Record<Way, string>> = {
  internal: common.payeeCategory.INTERNAL,
  domestic: common.payeeCategory.INDIADOMESTIC,
  international: common.payeeCategory.INTERNATIONAL,
  peerToPeer: `${nls.email} / ${nls.mobile}`,
};

/** Reads the payees who can receive transfers, sorted by name. `kinds` limits them to the types with these codes. */
async function fetchPayees(kinds?: string): Promise<Target[]> {
  const [groups, all] = await Promise.all([fetchPayeeGroups(kinds ?? payeesWithAccounts), kinds ? [] : fetchPayeeGroups()]);
  const others = all.map((group) => ({ ...group, listPayees: group.listPayees?.filter(({ payeeType }) => payeeType === "PEERTOPEER") }));
  const payees = [...groups, ...others].flatMap(({ name, contentId, listPayees }) =>
    (listPayees ?? []).flatMap((payee): Target[] => {
      const way = waysByType[payee.payeeType];
      if (!way) return [];
      const label = payee.nickName === name ? name : bidi`${name} - ${payee.nickName}`;
      const about = joinTexts([payeeAccount(payee), payee.bankDetails?.name, categories[way]], " · ");
      return [{ value: payee.id, label, about, way, picture: [payee.contentId, contentId], payee }];
    }),
  );
  return payees.sort((a, b) => a.label.localeCompare(b.label));
}

/** Reads the customer's own accounts. If there is only one, the list is empty, as money can't be moved. */
async function fetchOwn(): Promise<Target[]> {
  const accounts = await fetchAccountList<Account>("demandDeposit", ways.self.taskCode);
  const areOfSeveral = new Set(accounts.map(({ partyId }) => partyId?.value)).size > 1;
  const areAlike = new Set(accounts.map(({ currencyCode }) => currencyCode)).size < 2;
  const options = accountOptions(accounts);
  return (accounts.length > 1 ? accounts : []).map((account) => {
    const telling = [options.get(account.id.value)?.about, !areAlike && account.currencyCode];
    const about = joinTexts([(areOfSeveral && account.partyName) || nls.ownAccounts, ...telling], " · ");
    return { value: account.id.value, label: accountText(account), about, way: "self", account };
  });
}

/**
 * Reads the possible receivers of a transfer: payees, then own accounts. If `kinds` contains codes of payee types, only payees of these
 * types are returned.
 */
export const fetchTargets = (kinds?: string) => readLists(kinds ? [fetchPayees(kinds)] : [fetchPayees(), fetchOwn()]);
