import { bidi, format, joinTexts } from "@/base-models/formatters";
import { type Account, productName } from "@/records/accounts";
import type { ExternalAccount } from "@/records/external-accounts";
import { nls } from "@/resources/nls/account-input";
import type { ListEntry } from "../fields/list-input";
import { accountText } from "./account";

export interface AccountOption<Item extends Account> extends ListEntry {
  /** The account's position in the list. Its key would be visible in the page's markup, and may be the number of a card. */
  value: string;
  account: Item;
  /** The nickname, and what else distinguishes the account from others. */
  about: string;
}

const traits: ((account: Account & Partial<Pick<ExternalAccount, "bankName">>) => string | undefined)[] = [
  ({ bankName }) => bankName,
  productName,
  ({ module }) => module && nls[module],
  ({ holdingPattern }) => holdingPattern && nls.holdingPatternType[holdingPattern],
];

/** Returns the options for accounts, by the accounts' keys. A trait that all accounts share is left out. */
export function accountOptions<Item extends Account>(accounts: readonly Item[]): Map<string, AccountOption<Item>> {
  const telling = traits.filter((trait) => new Set(accounts.map(trait)).size > 1);
  const areOfSeveral = new Set(accounts.map(({ partyId }) => partyId?.value)).size > 1;
  const options = new Map<string, AccountOption<Item>>();
  const ids = new Map<string, Set<string>>();
  for (const account of accounts) ids.set(accountText(account), (ids.get(accountText(account)) ?? new Set()).add(account.id.value));
  for (const account of accounts) {
    const key = account.id.value;
    if (options.has(key)) continue;
    const about = joinTexts([...new Set([account.accountNickname, ...telling.map((trait) => trait(account))])]);
    const text = accountText(account);
    const label = ids.get(text)!.size > 1 ? bidi`${text} - ${about}` : text;
    const { partyId, partyName } = account;
    const group = areOfSeveral ? format(nls.optGroup, { id: partyId?.displayValue, name: partyName }) : undefined;
    options.set(key, { value: String(options.size), label, account, about, group, words: `${label} ${about} ${partyName}` });
  }
  return options;
}
