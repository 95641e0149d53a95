import { Skeleton, VisuallyHidden } from "@mantine/core";
import { formatNumber } from "@/base-models/formatters";
import { lazyComponent } from "@/framework/component";
import styles from "./lines.module.css";

export interface LinesProps {
  /** What is drawn. It is read out. */
  label: string;
  /** Along the axis. */
  groups: readonly string[];
  /** A line has a gap where a group has no value for it. */
  series: readonly { name: string; values: readonly (number | undefined)[] }[];
  /** Words for a value. Without it they are shares: 0.05 reads 5%. */
  wording?: (value: number) => string;
  /** What the groups are. Named where there are so few that their figures stand below the lines for everybody. */
  along?: string;
  /** What stands along each axis, and what is told of a point, each with its word. */
  named?: { x: string; y: string; legend: string; group: string; series: string; value: string };
}

const Chart = lazyComponent(() => import("./line-chart"), <Skeleton h="14rem" />);

const share = (value: number): string => formatNumber(value, "percent", 2);

/** How shares, or other values, went over time, as lines and, for those who can't see them, as a table. */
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
