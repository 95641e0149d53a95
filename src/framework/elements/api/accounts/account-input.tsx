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
  /** What is asked of it: `{ accountCurrency: "INR" }`. */
  query?: { accountCurrency?: string };
  parser?: AccountParser<Item>;
  /** The currency that is wanted: only accounts that are kept in it are offered. */
  currency?: string;
  /**
   * What the screen was opened for: it's chosen as soon as the list is there. In the accounts area, where the account is chosen above its
   * screens, the screen takes that one. Without it, where an account is needed, the first one is chosen that may be. What can't be undone begins
   * with "only": the customer chooses himself, unless there is but one.
   */
  preselected?: Identifier | "first" | "only" | "none";
  /** It is still the same, but the bank tells something else of it by now: what followed from that, and was left alone, follows anew. */
  renewed?: (now: Item, before: Item) => void;
  /** There is nothing to show of the account: if it is the first, and the customer hasn't chosen it, the next one is taken in its place. */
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

/** Set for the screens in the accounts area: the account that is chosen there. */
export const AccountsArea = createContext<Account | null>(null);

/**
 * The customer's choice among the own accounts: `<AccountInput taskCode="CH_N_CBR" {...field(vm, "account")} />`. The value is the whole
 * record; keep it by `observableRef`.
 */
export const AccountInput = observer(<Item extends Account>(props: AccountInputProps<Item>) => {
  const { taskCode, customURL = "demandDeposit", query, parser, currency, preselected, renewed, nothing, ...select } = props;
  const area = useContext(AccountsArea);
  const given = preselected && area;
  const [accounts] = useState(() => reading(fetchAll<Item>));
  const address = JSON.stringify([customURL, query]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the address stands for its list, and a parser is written anew each time
  useEffect(() => {
    accounts.clear();
    accounts.read(customURL, { taskCode, parser, currency, query });
  }, [accounts, address, taskCode, currency]);
  useEffect(() => onAccountsChanged(accounts.retry), [accounts]);

  const list = accounts.value;
  useReportLoading(!list && accounts.busy);
  const first = () => {
    if (preselected === "none" || (preselected === "only" && list?.length !== 1)) return undefined;
    return props.required || preselected ? list?.find((account) => !props.rule?.(account))?.id.value : undefined;
  };
  const find = () => (given ? given.id.value : typeof preselected === "object" ? preselected.value : first());
  const wanted = find();
  /** The account that was chosen without the user: only that one gives way to another. */
  const taken = useRef<string>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the user chooses afterwards holds
  useLayoutEffect(() => {
    const chosen = fieldValue(select);
    const settled = given
      ? chosen?.id.value === wanted
      : !list || (chosen && (chosen.id.value !== taken.current || list.some(({ id }) => id.value === chosen.id.value)));
    if (!wanted || settled) return;
    const now = find(); // a field before this one may just have taken the first account
    const account = list?.find(({ id }) => id.value === now) ?? null;
    taken.current = account?.id.value;
    if (account !== chosen) select.onChange(account);
  }, [list, wanted]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request that was sent back begins with what was owed then
  useLayoutEffect(() => {
    const chosen = fieldValue(select);
    const now = list?.find(({ id }) => id.value === chosen?.id.value);
    if (now && renewChoice(select, now)) renewed?.(now, chosen!);
  }, [list]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each account, which begins without an answer
  useLayoutEffect(() => {
    const chosen = fieldValue(select);
    if (!nothing || given || preselected !== "first" || chosen?.id.value !== taken.current) return;
    const possible = list?.filter((account) => !props.rule?.(account)) ?? [];
    const next = possible[possible.findIndex(({ id }) => id.value === taken.current) + 1];
    taken.current = next?.id.value; // after the last one it stays with the first
    const account = next ?? possible[0] ?? null;
    if (account?.id.value !== chosen?.id.value) select.onChange(account);
  }, [nothing]);

  /** What belongs to the account comes once one is chosen, without the user: until then a page that has just been opened shows nothing below. */
  const isAwaited =
    select.leadsOn && !fieldValue(select) && !list && !accounts.failed && preselected !== "none" && (props.required || preselected);
  const empty = currency && format(nls.noAccountsIn, { currency });
  return (
    <>
      {given ? (
        <GivenAccount accounts={accounts} {...select} />
      ) : (
        <AccountSelect accounts={accounts} withoutBalance={!tellsBalances(customURL)} {...(empty && { empty })} {...select} />
      )}
      {isAwaited && <LoadingMark />}
    </>
  );
}) as <Item extends Account>(props: AccountInputProps<Item>) => React.JSX.Element;

/** Has nothing to show unless the account that was chosen above the screen can't be used here. */
function GivenAccount<Item extends Account>({
  accounts,
  label = nls.selectAccount,
  ...props
}: AccountSelectProps<Item> & ReadAccounts<Item>) {
  const given = useContext(AccountsArea)!;
  useField<Item | null>({ ...props, label });
  return (
    <Loaded reading={accounts} placeholder={null}>
      {(list) => !list.some(({ id }) => id.value === given.id.value) && <p role="alert">{nls.txnNotAvailable}</p>}
    </Loaded>
  );
}
