import { format, inLine, sideBySide } from "@/base-models/formatters";
import { holds } from "@/base-models/holds";
import { type Account, productName } from "@/records/accounts";
import type { ExternalAccount } from "@/records/external-accounts";
import { nls } from "@/resources/nls/account-input";
import { notShown } from "../fields/long-list";
import { accountText } from "./account";

export interface AccountOption<Item extends Account> {
  /** Its place in the list: the page's markup has nothing of the key, which may be a card's number. */
  value: string;
  label: string;
  account: Item;
  /** The nickname, and what else tells the account from the others. */
  about: string;
  /** All that it can be found by. */
  words: string;
}

const traits: ((account: Account & Partial<Pick<ExternalAccount, "bankName">>) => string | undefined)[] = [
  ({ bankName }) => bankName,
  productName,
  ({ module }) => module && nls[module],
  ({ holdingPattern }) => holdingPattern && nls.holdingPatternType[holdingPattern],
];

/** The accounts by their keys. A trait that all of them share isn't worth reading. */
export function accountOptions<Item extends Account>(accounts: readonly Item[]): Map<string, AccountOption<Item>> {
  const telling = traits.filter((trait) => new Set(accounts.map(trait)).size > 1);
  const options = new Map<string, AccountOption<Item>>();
  const ids = new Map<string, Set<string>>();
  for (const account of accounts) ids.set(accountText(account), (ids.get(accountText(account)) ?? new Set()).add(account.id.value));
  for (const account of accounts) {
    const key = account.id.value;
    if (options.has(key)) continue;
    const about = inLine([...new Set([account.accountNickname, ...telling.map((trait) => trait(account))])]);
    const text = accountText(account);
    const label = ids.get(text)!.size > 1 ? sideBySide`${text} - ${about}` : text;
    options.set(key, { value: String(options.size), label, account, about, words: `${label} ${about} ${account.partyName}` });
  }
  return options;
}

/** The first options that hold every word, below their parties where there are several. */
export function matching<Item extends Account>(options: readonly AccountOption<Item>[], search: string, limit: number) {
  const words = search.split(/\s+/);
  const all = options.filter((option) => words.every((word) => holds(option.words, word)));
  const found = all.slice(0, limit);
  const rest = all.length > limit ? [notShown] : [];
  const parties = new Map(found.map(({ account }) => [account.partyId?.value, account]));
  if (parties.size < 2) return [...found, ...rest];
  const groups = [...parties].map(([key, { partyId, partyName }]) => ({
    group: format(nls.optGroup, { id: partyId?.displayValue, name: partyName }),
    items: found.filter(({ account }) => account.partyId?.value === key),
  }));
  return [...groups, ...rest];
}
