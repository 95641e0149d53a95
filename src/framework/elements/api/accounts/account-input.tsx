import { observer } from "mobx-react-lite";
import { createContext, useContext, useEffect, useLayoutEffect, useRef, useState } from "react";
import { reading, readLists } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import { nls } from "@/resources/nls/account-input";
import { Loaded } from "../calls/loaded";
import { LoadingMark } from "../calls/loading-mark";
import { renewChoice } from "../fields/field";
import { fieldValue } from "../fields/field-state";
import { useField } from "../fields/use-field";
import { useReportLoading } from "../fields/validation-group";
import { type AccountParser, fetchAccountList, onAccountsChanged, tellsBalances } from "./account-list";
import { AccountSelect, type AccountSelectProps, type ReadAccounts } from "./account-select";

export interface AccountInputProps<Item extends Account> extends AccountSelectProps<Item> {
  /** The transaction that the account is for: only accounts that may be used for it are offered. */
  taskCode?: string;
  /** The list of accounts below "accounts/", or several lists. */
  customURL?: string | readonly string[];
  /** Further criteria for the list, e.g. `{ accountCurrency: "INR" }`. */
  query?: { accountCurrency?: string };
  parser?: AccountParser<Item>;
  /** Offers only accounts in this currency. */
  currency?: string;
  /**
   * The account for which the screen was opened. It's chosen as soon as the list has loaded. "first" chooses the first account that may be
   * chosen, which is also the default for a required field. "only" does so if there is no other, and "none" never does. Use "only" for what
   * can't be undone, so that customers choose themselves. In the accounts area, where the account is chosen above the screens, all of these
   * take that account.
   */
  preselected?: Identifier | "first" | "only" | "none";
  /** Shown as long as none is chosen if the preselected account isn't among those that are offered, e.g. because its card is blocked. */
  withdrawn?: string;
  /**
   * Runs if the bank now returns other data about the chosen account. What depends on that data can then be updated, unless the user has
   * changed it.
   */
  renewed?: (now: Item, before: Item) => void;
  /** True if there is nothing to show about the account. If the first one was chosen for the user, the next one is then chosen instead. */
  nothing?: boolean;
}

const fetchAll = <Item extends Account>(
  lists: string | readonly string[],
  { taskCode, parser, currency, query }: Pick<AccountInputProps<Item>, "taskCode" | "parser" | "currency" | "query">,
) =>
  readLists(
    [lists].flat().map(async (list) => {
      const accounts = await fetchAccountList<Item>(list, taskCode, parser, query);
      return currency ? accounts.filter(({ currencyCode }) => currencyCode === currency) : accounts;
    }),
  );

/** The account that is chosen above the screens of the accounts area. Null elsewhere. */
export const AccountsArea = createContext<Account | null>(null);

/**
 * Lets customers choose one of their accounts: `<AccountInput taskCode="CH_N_CBR" {...field(vm, "account")} />`. The value is the whole
 * record, so declare it as `observableRef`.
 */
export const AccountInput = observer(<Item extends Account>(props: AccountInputProps<Item>) => {
  const { taskCode, customURL = "demandDeposit", query, parser, currency, preselected, withdrawn, renewed, nothing, ...select } = props;
  const area = useContext(AccountsArea);
  const given = preselected && area;
  const [accounts] = useState(() => reading(fetchAll<Item>));
  const address = JSON.stringify([customURL, query]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the address identifies the list, and a parser may be a new function each time
  useEffect(() => {
    accounts.clear();
    accounts.read(customURL, { taskCode, parser, currency, query });
  }, [accounts, address, taskCode, currency]);
  useEffect(() => onAccountsChanged(accounts.retry), [accounts]);

  const list = accounts.value;
  useReportLoading(!list?.length && (accounts.busy || accounts.late));
  const first = () => {
    // A form waits for the account that comes first. A screen that only shows something begins with what is there.
    if (accounts.late && preselected !== "first") return undefined;
    if (preselected === "none" || (preselected === "only" && list?.length !== 1)) return undefined;
    return props.required || preselected ? list?.find((account) => !props.rule?.(account))?.id.value : undefined;
  };
  const find = () => (given ? given.id.value : typeof preselected === "object" ? preselected.value : first());
  const wanted = find();
  /** The account that was chosen for the user. Only this one may be replaced by another. */
  const taken = useRef<string>(undefined);
  /** True if one of several lists was missing then, which may have the account that comes first. */
  const wasPartial = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a later choice of the user must stay
  useLayoutEffect(() => {
    const chosen = fieldValue(select);
    const settled = given
      ? chosen?.id.value === wanted
      : !list ||
        (chosen && (chosen.id.value !== taken.current || (!wasPartial.current && list.some(({ id }) => id.value === chosen.id.value))));
    wasPartial.current = accounts.partial;
    if (!wanted || settled) return;
    const now = find(); // again, as a field before this one may just have taken the first account
    const account = list?.find(({ id }) => id.value === now) ?? null;
    taken.current = account?.id.value;
    if (account !== chosen) select.onChange(account);
  }, [list, wanted]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request that was sent back starts with the account's old data
  useLayoutEffect(() => {
    const chosen = fieldValue(select);
    const now = list?.find(({ id }) => id.value === chosen?.id.value);
    if (now && renewChoice(select, now)) renewed?.(now, chosen!);
  }, [list]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each account, which starts without data
  useLayoutEffect(() => {
    const chosen = fieldValue(select);
    if (!nothing || given || preselected !== "first" || chosen?.id.value !== taken.current) return;
    const possible = list?.filter((account) => !props.rule?.(account)) ?? [];
    const next = possible[possible.findIndex(({ id }) => id.value === taken.current) + 1];
    taken.current = next?.id.value; // after the last one, the first one stays chosen
    const account = next ?? possible[0] ?? null;
    if (account?.id.value !== chosen?.id.value) select.onChange(account);
  }, [nothing]);

  /**
   * True if more is shown as soon as an account has been chosen for the user. Until then, a page that has just been opened shows nothing
   * below.
   */
  const isAwaited =
    select.leadsOn && !fieldValue(select) && !list && !accounts.failed && preselected !== "none" && (props.required || preselected);
  const isWithdrawn =
    withdrawn && !fieldValue(select) && typeof preselected === "object" && list?.every(({ id }) => id.value !== preselected.value);
  const empty = currency && format(nls.noAccountsIn, { currency });
  return (
    <>
      {given ? (
        <GivenAccount accounts={accounts} {...select} />
      ) : (
        <AccountSelect
          accounts={accounts}
          withoutBalance={!tellsBalances(customURL)}
          {...(empty && { empty })}
          {...select}
          onCheck={() => {
            if (wasPartial.current) taken.current = undefined; // from now on, it's the user's own choice
          }}
          {...(isWithdrawn && { help: withdrawn, empty: withdrawn })}
        />
      )}
      {isAwaited && <LoadingMark />}
    </>
  );
}) as <Item extends Account>(props: AccountInputProps<Item>) => React.JSX.Element;

/** Takes the place of the choice if the account is chosen above the screen. Shows a message if that account can't be used here. */
function GivenAccount<Item extends Account>({
  accounts,
  label = nls.selectAccount,
  ...props
}: AccountSelectProps<Item> & ReadAccounts<Item>) {
  const given = useContext(AccountsArea)!;
  useField<Item | null>({ ...props, label });
  return (
    <Loaded reading={accounts} placeholder={null}>
      {(list) => !accounts.failed && !list.some(({ id }) => id.value === given.id.value) && <p role="alert">{nls.txnNotAvailable}</p>}
    </Loaded>
  );
}
