import { SunburstChart, type SunburstChartProps } from "@mantine/charts";
import type { Ring } from "./sunburst";

type Sector = SunburstChartProps["data"][number];

/** A sector is as wide as its share of the whole, whatever it stands for. */
const sectorOf = ({ name, share, colour, parts }: Ring, of = 1): Sector => ({
  name,
  value: share * of,
  color: colour,
  children: parts?.filter((part) => part.share > 0).map((part) => sectorOf(part, share * of)),
});

/** The drawing of `Sunburst`, which loads when it is first shown. */
export default function Chart({ whole }: { whole: Ring }) {
  return <SunburstChart data={[sectorOf(whole)]} size={224} innerRadius={30} withTooltip={false} />;
}
