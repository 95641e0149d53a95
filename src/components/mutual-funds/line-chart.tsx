import { LineChart } from "@mantine/charts";
import { Paper } from "@mantine/core";
import { axesFrom } from "@/framework/elements/api/display/chart-axes";
import { chartColour } from "@/framework/elements/api/display/chart-colours";
import type { LinesProps } from "./lines";

/** The drawing of `Lines`, which loads when it is first shown. */
export default ({ groups, series, wording, named }: LinesProps & Required<Pick<LinesProps, "wording">>) => (
  <LineChart
    h="14rem"
    data={groups.map((group, at) => ({ group, ...Object.fromEntries(series.map(({ name, values }) => [name, values[at]])) }))}
    dataKey="group"
    series={series.map(({ name }, at) => ({ name, color: chartColour(at * 2) }))}
    valueFormatter={wording}
    {...axesFrom("auto", named?.y)}
    lineChartProps={{ accessibilityLayer: false, ...(named && { margin: { bottom: 30, left: 15, right: 15 } }) }} // below it stands what its groups are
    withDots={false}
    withLegend
    xAxisLabel={named?.x}
    tooltipProps={
      named && {
        content: ({ label, payload }) => (
          <Paper withBorder shadow="sm" p="xs" fz="sm">
            {named.group} {label}
            {payload.map(({ name, value }) => (
              <div key={String(name)}>
                {named.series} {name}, {named.value} {wording(Number(value))}
              </div>
            ))}
          </Paper>
        ),
      }
    }
    curveType="linear"
  />
);
