import { Skeleton, VisuallyHidden } from "@mantine/core";
import { formatNumber } from "@/framework/base-models/formatters";
import { later } from "@/framework/component";

export interface LinesProps {
  /** What is drawn. It is read out. */
  label: string;
  /** Along the axis. */
  groups: readonly string[];
  series: readonly { name: string; values: readonly number[] }[];
  /** Words for a value. Without it they are shares: 0.05 is told as 5%. */
  told?: (value: number) => string;
}

const Chart = later(() => import("./line-chart"), <Skeleton h="14rem" />);

export const share = (value: number): string => formatNumber(value, "percent", 2);

/** How shares, or other values, went over time, as lines and, for those who can't see them, as a table. */
export const Lines = (props: LinesProps) => (
  <div>
    <div aria-hidden>
      <Chart {...props} />
    </div>
    <VisuallyHidden>
      <table aria-label={props.label}>
        <thead>
          <tr>
            <td />
            {props.series.map(({ name }) => (
              <th key={name} scope="col">
                {name}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {props.groups.map((group, at) => (
            <tr key={group}>
              <th scope="row">{group}</th>
              {props.series.map(({ name, values }) => (
                <td key={name}>{values[at] !== undefined && (props.told ?? share)(values[at])}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </VisuallyHidden>
  </div>
);
