import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Account } from "@/records/accounts";
import { nls } from "@/resources/nls/account-input";
import { nls as form } from "@/resources/nls/form";
import { Failed, unreadText } from "../calls/failed";
import { HideSubmit } from "../calls/loaded";
import { FormattedValue, valueAsText } from "../display/value";
import { type FieldProps, fieldValue } from "../fields/field-state";
import { ListInput } from "../fields/list-input";
import { useField } from "../fields/use-field";
import { balanceOf } from "./account";
import { type AccountOption, accountOptions } from "./account-options";
import styles from "./account-select.module.css";

export interface AccountSelectProps<Item extends Account> extends Omit<FieldProps<Item | null>, "label"> {
  label?: string;
  /** Shown in place of the balance if there is no account to choose. */
  empty?: string;
  /** Shown if no account is chosen, such as "All". */
  unchosen?: string;
  /** The text with the balance, which replaces the placeholder `{balance}`. */
  balanceText?: string;
}

export interface ReadAccounts<Item extends Account> {
  accounts: Pick<Reading<readonly Item[]>, "value" | "failed" | "retry"> & Partial<Pick<Reading<unknown>, "late" | "busy">>;
}

interface Props<Item extends Account> extends AccountSelectProps<Item>, ReadAccounts<Item> {
  /** True if the accounts have no balance. */
  withoutBalance?: boolean;
}

/** If there are more accounts than this, the user can search for one by typing. */
const many = 10;

/** Lets the user choose one of the accounts that were read. */
export const AccountSelect = observer(
  <Item extends Account>({
    accounts,
    empty = nls.noAccounts,
    balanceText = nls.balanceNholding,
    unchosen,
    withoutBalance,
    ...props
  }: Props<Item>) => {
    // Until the list has loaded, the chosen account is the only option.
    const listed = accounts.value ?? fieldValue(props);
    const { options, data } = useMemo(() => {
      const options = accountOptions([listed ?? []].flat() as Item[]);
      return { options, data: [...options.values()] };
    }, [listed]);
    const none = accounts.value?.length === 0 && !accounts.failed && !accounts.busy; // one of several lists may be missing
    const missing = none ? empty : form.missingChoice;
    const offered = (account: Item | null | undefined) => account && options.get(account.id.value);
    const { value, change, control } = useField<Item | null>(
      { ...props, label: props.label ?? nls.selectAccount },
      {
        missing,
        rule: (account) => !offered(account) && missing,
      },
    );
    const chosen = offered(value) || undefined;
    const balance = chosen && balanceOf(chosen.account);
    return (
      <div>
        <ListInput
          {...control}
          // The line is reserved, so that nothing moves when the balance appears.
          description={
            (none && !control.error && empty) ||
            (balance && format(balanceText, { balance: valueAsText(balance) })) ||
            props.help ||
            (!withoutBalance && !control.error && !accounts.failed && "\u00a0")
          }
          entries={data}
          chosen={chosen}
          onChoose={({ account }) => change(account)}
          onClear={props.required ? undefined : () => change(null)}
          searched={data.length > many}
          none={none ? empty : accounts.value?.length ? form.options.noMatch : unreadText(accounts)}
          draw={Choice}
          placeholder={unchosen ?? form.options.choose}
          loading={!accounts.value && !accounts.failed}
        />
        {accounts.failed && <Failed ofField onRetry={accounts.retry} isLate={accounts.late} />}
        {none && props.required && !props.disabled && !props.readOnly && <HideSubmit />}
      </div>
    );
  },
) as <Item extends Account>(props: Props<Item>) => React.JSX.Element;

const Choice = <Item extends Account>({ about, account }: AccountOption<Item>) => (
  <span className={styles.choice}>
    <span>{account.id.displayValue}</span>
    <FormattedValue value={balanceOf(account)} />
    {about && <span className={styles.about}>{about}</span>}
  </span>
);
