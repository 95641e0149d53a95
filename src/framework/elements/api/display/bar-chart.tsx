/*
 * Draws the bars of `Bars` horizontally, without a tooltip, as the table beside them has the
 * figures.
 */
import { BarChart } from "@mantine/charts";
import type { BarsProps } from "./bars";
import { axesFrom } from "./chart-axes";
import { chartColour } from "./chart-colours";

/**
 * Two bars make the chart 96 high, or 128 with the axis for shares.
 */
const perBar = 48;
const axis = 32;

/** The chart of `Bars`, which is loaded when it's first shown. */
export default function Chart({ series, bars, shares }: BarsProps) {
  // A `length` replaces the amount, so 3000 with length 250000 is drawn as 250000.
  const data = bars.map(({ name, figures }) => ({
    name,
    ...Object.fromEntries(Object.entries(figures).map(([key, { value, length }]) => [key, (length ?? value.amount) || 0])),
  }));
  return (
    <BarChart
      h={bars.length * perBar + (shares ? axis : 0)}
      data={data}
      dataKey="name"
      series={series.map(({ key }, at) => ({ name: key, color: chartColour(at) }))}
      type={shares ? "percent" : "default"}
      orientation="vertical"
      gridAxis="y"
      maxBarWidth={20}
      withXAxis={!!shares}
      {...axesFrom(96)}
      withTooltip={false}
      accessibilityLayer={false}
    />
  );
}
