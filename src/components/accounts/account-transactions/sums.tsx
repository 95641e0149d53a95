import { rounded } from "@/base-models/money";
import { FormattedValue } from "@/framework/elements/api/display/value";
import type { AccountTransaction } from "@/records/accounts";
import { nls } from "@/resources/nls/account-activity";
import styles from "./account-transactions.module.css";

interface Props {
  /** The newest comes first. */
  transactions: readonly AccountTransaction[];
  /** True if no transaction of the period is left out. The opening and closing balances are then shown, too. */
  complete: boolean;
}

/** The totals of the credits and debits in a list of transactions. */
export function Sums({ transactions, complete }: Props) {
  const [newest] = transactions;
  const oldest = transactions.at(-1);
  if (!newest || !oldest) return null;
  const { currency } = newest.amount;
  const total = (type: AccountTransaction["transactionType"], some = transactions) =>
    some.reduce((sum, { transactionType, amount }) => sum + (transactionType === type ? amount.amount : 0), 0);
  const change = total("C", [oldest]) - total("D", [oldest]);
  const sums = [
    { label: nls.openingBalance, amount: complete && oldest.runningBalance && oldest.runningBalance.amount - change },
    { label: nls.credits, amount: total("C") },
    { label: nls.debits, amount: total("D") },
    { label: nls.closingBalance, amount: complete && newest.runningBalance?.amount },
  ];
  return (
    <dl className={styles.sums}>
      {sums.map(
        ({ label, amount }) =>
          typeof amount === "number" && (
            <div key={label}>
              <dt>{label}</dt>
              <dd>
                <FormattedValue value={{ amount: rounded(amount, currency), currency }} />
              </dd>
            </div>
          ),
      )}
    </dl>
  );
}
