import { Skeleton, VisuallyHidden } from "@mantine/core";
import { formatNumber } from "@/base-models/formatters";
import { lazyComponent } from "@/framework/component";
import styles from "./lines.module.css";

export interface LinesProps {
  /** Describes the chart for screen readers. */
  label: string;
  /** The labels along the horizontal axis. */
  groups: readonly string[];
  /** The lines, with a value for each group. If a value is undefined, the line has a gap there. */
  series: readonly { name: string; values: readonly (number | undefined)[] }[];
  /** Formats a value. By default, values are shares: 0.05 is shown as 5%. */
  wording?: (value: number) => string;
  /** What the groups are, e.g. "Period". With it, the table of figures is shown to everybody, which suits a chart with few groups. */
  along?: string;
  /** The titles of the axes and of the chart, and the words for a point's tooltip. */
  named?: { x: string; y: string; legend: string; group: string; series: string; value: string };
}

const Chart = lazyComponent(() => import("./line-chart"), <Skeleton h="14rem" />);

const share = (value: number): string => formatNumber(value, "percent", 2);

/** A line chart of shares or other values over time, with a table of the same figures for screen readers. */
export const Lines = (props: LinesProps) => (
  <div>
    <div aria-hidden>
      {props.named && <strong>{props.named.legend}</strong>}
      <Chart {...props} wording={props.wording ?? share} />
    </div>
    {props.along ? (
      <Figures {...props} />
    ) : (
      <VisuallyHidden>
        <Figures {...props} />
      </VisuallyHidden>
    )}
  </div>
);

const Figures = ({ label, groups, series, along, wording = share }: LinesProps) => (
  <table aria-label={label} className={styles.figures}>
    <thead>
      <tr>
        {along ? <th scope="col">{along}</th> : <td />}
        {series.map(({ name }) => (
          <th key={name} scope="col">
            {name}
          </th>
        ))}
      </tr>
    </thead>
    <tbody>
      {groups.map((group, at) => (
        <tr key={group}>
          <th scope="row">
            <span>{group}</span>
          </th>
          {series.map(({ name, values }) => (
            <td key={name}>{values[at] !== undefined && wording(values[at])}</td>
          ))}
        </tr>
      ))}
    </tbody>
  </table>
);
