import { Skeleton } from "@mantine/core";
import type { Amount } from "@/base-models/values";
import { lazyComponent } from "@/framework/component";
import styles from "./bars.module.css";
import { chartColour } from "./chart-colours";
import { FormattedValue } from "./value";

/** A quantity that every bar has. */
interface Series {
  key: string;
  label: string;
}

export interface Bar {
  name: string;
  /** By series: the amount, and how long it's drawn where the bars' currencies differ. */
  figures: Record<string, { value: Amount; length?: number }>;
}

export interface BarsProps {
  /** What is compared. It is read out, not shown. */
  label: string;
  series: readonly Series[];
  bars: readonly Bar[];
  /** What the bars' names are, where these don't say it: "Days" of "30-60". */
  named?: string;
  /** A bar's series make up a whole, of which their shares are drawn. */
  shares?: boolean;
}

const Chart = lazyComponent(() => import("./bar-chart"), <Skeleton h="8rem" />);

/** Amounts compared by their lengths, and as a table. */
export function Bars(props: BarsProps) {
  const { label, series, bars, named } = props;
  return (
    <div className={styles.bars}>
      <div aria-hidden>
        <Chart {...props} />
      </div>
      <table className={styles.figures} aria-label={label}>
        <thead>
          <tr>
            <td>{named}</td>
            {series.map(({ key, label }, at) => (
              <th key={key} scope="col">
                <svg aria-hidden="true" viewBox="0 0 2 2" fill={chartColour(at)}>
                  <circle cx={1} cy={1} r={1} />
                </svg>
                {label}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {bars.map(({ name, figures }) => (
            <tr key={name}>
              <th scope="row">
                <span>{name}</span>
              </th>
              {series.map(({ key }) => (
                <td key={key}>
                  <FormattedValue value={figures[key]?.value} />
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
