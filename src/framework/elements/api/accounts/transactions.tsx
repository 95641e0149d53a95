// biome-ignore-all lint/a11y/noRedundantRoles: without them, some browsers no longer treat a table that is shown as cards as a table

import { Button, Skeleton } from "@mantine/core";
import { memo, type ReactNode, useState } from "react";
import { format, formatCount } from "@/base-models/formatters";
import { objectKey } from "@/base-models/object-key";
import type { AccountTransaction } from "@/records/accounts";
import { nls } from "@/resources/nls/account-activity";
import { usePrinting } from "../display/use-printing";
import { FormattedValue } from "../display/value";
import styles from "./transactions.module.css";

interface Props {
  /** Says what is listed. Only screen readers read it. */
  label: string;
  /** The transactions, newest first. Undefined while they are loading. */
  transactions?: readonly AccountTransaction[];
  /** Shown if there are no transactions. */
  empty: ReactNode;
  /** Leaves out the balances and the reference numbers. */
  brief?: boolean;
}

const perPage = 50;

const columns = [
  { key: "date", label: nls.date },
  { key: "description", label: nls.description },
  { key: "reference", label: nls.refNo },
  { key: "amount", label: nls.Amount },
  { key: "balance", label: nls.Balance },
] as const;

/** Shows the transactions of an account, a page at a time. */
export function Transactions({ label, transactions, empty, brief }: Props) {
  const [shown, setShown] = useState({ of: transactions, count: perPage });
  const balances = transactions?.some(({ runningBalance }) => runningBalance); // a wallet's statement has none
  const isPrinting = usePrinting();
  const count = isPrinting ? Number.POSITIVE_INFINITY : shown.of === transactions ? shown.count : perPage;
  if (!transactions) return [1, 2, 3, 4, 5].map((line) => <Skeleton key={line} h="2.5rem" my="0.875rem" />);
  if (!transactions.length) return <p className={styles.empty}>{empty}</p>;
  return (
    <div className={styles.frame}>
      <table role="table" aria-label={label} className={styles.transactions} data-brief={brief || undefined}>
        <thead role="rowgroup">
          <tr role="row">
            {columns
              .filter(({ key }) => balances || key !== "balance")
              .map(({ key, label }) => (
                <th key={key} scope="col" role="columnheader" className={styles[key]}>
                  {label}
                </th>
              ))}
          </tr>
        </thead>
        <tbody role="rowgroup">
          {transactions.slice(0, count).map((transaction) => (
            <Line key={objectKey(transaction)} transaction={transaction} />
          ))}
        </tbody>
      </table>
      {count < transactions.length && (
        <Button variant="subtle" fullWidth onClick={() => setShown({ of: transactions, count: count + perPage })}>
          {format(nls.showMore, { toRecords: count, totalItems: formatCount(transactions.length) })}
        </Button>
      )}
    </div>
  );
}

/** Rendered only once, however many more transactions are shown. */
const Line = memo(({ transaction }: { transaction: AccountTransaction }) => {
  const { key, date, description, transactionType, amount, runningBalance } = transaction;
  return (
    <tr role="row">
      <td role="cell" className={styles.date}>
        <FormattedValue value={date} />
      </td>
      <td role="cell" className={styles.description}>
        {description}
      </td>
      <td role="cell" className={styles.reference}>
        {key.transactionReferenceNumber}
      </td>
      <td role="cell" className={styles.amount} data-credit={transactionType === "C" || undefined}>
        <FormattedValue value={amount} /> <small>{transactionType === "C" ? nls.Cr : nls.Dr}</small>
      </td>
      {runningBalance && (
        <td role="cell" className={styles.balance}>
          <FormattedValue value={runningBalance} />
        </td>
      )}
    </tr>
  );
});
