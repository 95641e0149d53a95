import { LineChart } from "@mantine/charts";
import { Paper } from "@mantine/core";
import { axesFrom } from "@/framework/elements/api/display/chart-axes";
import { chartColour } from "@/framework/elements/api/display/chart-colours";
import type { LinesProps } from "./lines";

/** The chart of `Lines`. It has a file of its own, so that it loads only when it's first shown. */
export default ({ groups, series, wording, named }: LinesProps & Required<Pick<LinesProps, "wording">>) => (
  <LineChart
    h="14rem"
    data={groups.map((group, at) => ({ group, ...Object.fromEntries(series.map(({ name, values }) => [name, values[at]])) }))}
    dataKey="group"
    series={series.map(({ name }, at) => ({ name, color: chartColour(at * 2) }))}
    valueFormatter={wording}
    {...axesFrom("auto", named?.y)}
    // Makes room for the titles of the axes
    lineChartProps={{ accessibilityLayer: false, ...(named && { margin: { bottom: 30, left: 15, right: 15 } }) }}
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
