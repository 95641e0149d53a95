import { Input } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext, useLayoutEffect, useRef, useState } from "react";
import { AccountInput, type AccountInputProps, AccountsArea } from "@/framework/elements/api/accounts/account-input";
import { fetchAccountList } from "@/framework/elements/api/accounts/account-list";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fieldValue } from "@/framework/elements/api/fields/field-state";
import { useField } from "@/framework/elements/api/fields/use-field";
import type { Deposit } from "@/records/deposits";
import styles from "./deposit-choice.module.css";
import { DepositTable } from "./deposit-table";
import { nls } from "./deposit-table.texts";

interface Props extends Omit<AccountInputProps<Deposit>, "customURL" | "parser" | "required"> {
  customURL?: string;
  recurring?: boolean;
  /** Selects those of the listed deposits that can be chosen. By default, these are the active ones. */
  keep?: (deposit: Deposit) => boolean;
  note?: string;
  /** The table's heading for the column of products. */
  product?: string;
}

const lists = { term: "deposit?module=CON&module=ISL", recurring: "deposit?module=RD" };

export const isRunning = ({ status, type }: Deposit): boolean => status === "ACTIVE" && type === "TRD";

/** True for a recurring deposit, whether it's active or not. Some banks list other accounts together with them. */
export const isRecurring = ({ module, type }: Deposit): boolean => module === "RD" && type === "TRD";

const isRunningRecurring = (deposit: Deposit) => isRunning(deposit) && isRecurring(deposit);

/** True if the deposit can be paid out. A matured deposit that couldn't be paid out still contains the money. */
export const isRedeemable = (deposit: Deposit): boolean => isRunning(deposit) || deposit.status === "MATURED";

/**
 * Lets the customer choose a deposit: `<DepositChoice {...field(entered, "deposit")} />`. It starts as a table of all deposits. Once one is
 * chosen, a field replaces the table. If the screen was opened for a certain deposit, that one is already chosen.
 */
export const DepositChoice = observer((props: Props) => {
  const { recurring, note, product, customURL = recurring ? lists.recurring : lists.term, ...rest } = props;
  const { keep = recurring ? isRunningRecurring : isRunning, ...input } = rest;
  const area = useContext(AccountsArea);
  const parser = ({ accounts = [] }: { accounts?: Deposit[] }) => accounts.filter(keep);
  const [began] = useState(() => !!(area || input.preselected || fieldValue(input)));
  const listed = !began && !fieldValue(input);
  const place = useRef<HTMLDivElement>(null);
  const wasListed = useRef(listed);
  useLayoutEffect(() => {
    if (wasListed.current && !listed) place.current?.focus(); // the chosen row had the focus and is gone
    wasListed.current = listed;
  }, [listed]);
  if (!listed) {
    const choice = (
      <AccountInput
        label={nls.selectAccount}
        eager
        {...input}
        preselected={input.preselected ?? (area ? "first" : undefined)}
        required
        {...{ customURL, parser }}
      />
    );
    // In the accounts area, the deposit is chosen above the page, so this choice shows nothing.
    return area ? (
      choice
    ) : (
      <div ref={place} tabIndex={-1}>
        {choice}
      </div>
    );
  }
  return <Listed {...input} {...{ customURL, parser, recurring, note, product }} />;
});

const Listed = observer(
  ({
    customURL,
    taskCode,
    parser,
    recurring,
    note,
    product,
    empty,
    label = nls.selectAccount,
    ...bound
  }: Omit<Props, "keep"> & Pick<AccountInputProps<Deposit>, "parser">) => {
    const deposits = useReading(() => fetchAccountList<Deposit>(customURL!, taskCode, parser));
    const { change, control } = useField<Deposit | null>({ ...bound, label, required: true });
    return (
      <div className={styles.list} id={control.id} tabIndex={-1}>
        <HideSubmit />
        <DepositTable
          deposits={deposits}
          recurring={recurring}
          guide={nls.howToChoose}
          note={note}
          product={product}
          empty={empty}
          onOpen={change}
        />
        {control.error && (
          <Input.Error size="md" role="alert">
            {control.error}
          </Input.Error>
        )}
      </div>
    );
  },
);
