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
  /** Which of the listed deposits are offered. */
  keep?: (deposit: Deposit) => boolean;
  note?: string;
  /** What the table calls the products. */
  product?: string;
}

const lists = { term: "deposit?module=CON&module=ISL", recurring: "deposit?module=RD" };

export const isRunning = ({ status, type }: Deposit): boolean => status === "ACTIVE" && type === "TRD";

/** One into which something is paid each month, whether it still runs or not. Some banks list others beside them. */
export const isRecurring = ({ module, type }: Deposit): boolean => module === "RD" && type === "TRD";

const isRunningRecurring = (deposit: Deposit) => isRunning(deposit) && isRecurring(deposit);

/** A deposit that has come to its end and couldn't be paid out still holds its money. */
export const isRedeemable = (deposit: Deposit): boolean => isRunning(deposit) || deposit.status === "MATURED";

/**
 * The customer's choice of a deposit: `<DepositChoice {...field(entered, "deposit")} />`. It begins with a table of them all; once one is
 * chosen, another can be had by its number. What the screen was opened for is chosen already.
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
    if (wasListed.current && !listed) place.current?.focus(); // the row that was pressed is gone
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
    // The accounts area has the choice above it: nothing stands here.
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
