import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type Bar, Bars } from "@/framework/elements/api/display/bars";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Holding } from "@/records/accounts";
import { type Position, PositionFilter, positionFilter } from "../position";
import { nls } from "./texts";

const { labels } = nls.financialPositionDetails;

const series = [
  { key: "assets", label: labels.assets },
  { key: "liabilities", label: labels.liabilities },
];

const signs = { assets: 1, liabilities: -1 };

/**
 * Returns the bar for a currency, with its assets and liabilities. The amounts are in this currency, the bar's lengths in the local one.
 */
function barOf(currency: string, holdings: Holding[]): Bar {
  const sum = (sign: number, of: "balance" | "local") =>
    holdings.reduce((total, { [of]: { amount } }) => total + Math.max(0, sign * amount), 0);
  const figures = Object.entries(signs).map(([key, sign]) => [
    key,
    { value: { amount: sum(sign, "balance"), currency }, length: sum(sign, "local") },
  ]);
  return { name: currency, figures: Object.fromEntries(figures) };
}

/** Assets and liabilities by currency. */
export default screen(
  ({ rootModel }: ComponentParams<object, Position>) => positionFilter(rootModel),
  (filter) => (
    <PageSection heading={labels.title}>
      <Loaded reading={filter.holdings}>
        {(all) => {
          // Without one of the lists, each sum may lack something. A missing rate only affects the length of the bars.
          if (filter.holdings.partial && !all.some(({ local }) => Number.isNaN(local.amount))) return null;
          const currencies = [...new Set(filter.shown.map(({ balance }) => balance.currency))];
          const bars = currencies.map((currency) =>
            barOf(
              currency,
              filter.shown.filter(({ balance }) => balance.currency === currency),
            ),
          );
          return (
            <>
              <PositionFilter filter={filter} texts={labels} />
              {bars.length ? <Bars label={labels.title} series={series} bars={bars} /> : labels.noData}
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
);
