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
  /** The amounts by the keys of their series. If the bars have different currencies, `length` says how long an amount is drawn. */
  figures: Record<string, { value: Amount; length?: number }>;
}

export interface BarsProps {
  /** A name for the chart, which only screen readers read. */
  label: string;
  series: readonly Series[];
  bars: readonly Bar[];
  /** A heading for the names of the bars, if they need one, e.g. "Days" for "30-60". */
  named?: string;
  /** True if the series of a bar make up a whole. The bars then show their shares. */
  shares?: boolean;
}

const Chart = lazyComponent(() => import("./bar-chart"), <Skeleton h="8rem" />);

/** Compares amounts in a bar chart and a table. */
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
