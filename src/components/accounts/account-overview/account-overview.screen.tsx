/*
 * Lists totals that were computed before the screen was opened, one item for each record. The
 * params serve as the view model unchanged, so the screen makes no calls and has no state of its
 * own.
 */
import { IconBuildingBank } from "@tabler/icons-react";
import { plural } from "@/base-models/formatters";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/accounts-overview";
import { nls as analysis } from "@/resources/nls/demand-deposit-analysis";
import styles from "./account-overview.module.css";

/** The total of the customer's accounts of one type. */
export interface OverviewRecord {
  /**
   * Also the React key of the list item, so it must not occur twice in `accountDetails`.
   */
  type: string;
  count: number;
  /**
   * Paired with `currency` when it's drawn, because the formatter takes both as one value.
   */
  amount: number;
  currency: string;
}

interface Params {
  accountDetails: readonly OverviewRecord[];
  /** Determines the label of the amounts. */
  accountType: keyof typeof nls.balanceLabel;
}

const { labels } = nls.accountDetails;
/**
 * A type that isn't listed here is shown as it came: "SAVINGS" gets its label, while "OTHER" would
 * appear as "OTHER".
 */
const types: Record<string, string> = { SAVINGS: labels.savingsAccountLabel, CURRENT: labels.currentAccountLabel };

export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ accountDetails, accountType }) => (
    <ul className={styles.overview}>
      {accountDetails.map(({ type, count, amount, currency }) => (
        <li key={type}>
          <IconBuildingBank aria-hidden size={20} />
          <span>
            <strong>{types[type] ?? type}</strong>
            <span>{plural(analysis.accountCount, count)}</span>
          </span>
          <span className={styles.balance}>
            <span>{nls.balanceLabel[accountType]}</span>
            <strong>
              <FormattedValue value={{ amount, currency }} />
            </strong>
          </span>
        </li>
      ))}
    </ul>
  ),
);
