import { SunburstChart, type SunburstChartProps } from "@mantine/charts";
import type { Ring } from "./sunburst";

type Sector = SunburstChartProps["data"][number];

/** Converts a part to a sector of the chart. Its size is its share of the whole. */
const sectorOf = ({ name, share, colour, parts }: Ring, of = 1): Sector => ({
  name,
  value: share * of,
  color: colour,
  children: parts?.filter((part) => part.share > 0).map((part) => sectorOf(part, share * of)),
});

/** The chart of `Sunburst`, which is loaded when it's first shown. */
export default function Chart({ whole }: { whole: Ring }) {
  return <SunburstChart data={[sectorOf(whole)]} size={224} innerRadius={30} withTooltip={false} />;
}
