/*
 * Draws two donuts, for assets and liabilities, with the net worth below them. The holdings come
 * from the surrounding widget's model, and the filter made from it narrows them by party and kind
 * of banking. Each rendering computes the totals afresh from what the filter shows, so a new
 * choice changes both charts and the net worth together.
 */
import { SimpleGrid } from "@mantine/core";
import { unknownAmount } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut, type DonutPart } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/financial-position";
import { type Position, PositionFilter, positionFilter } from "../position";
import { totalsOfHoldings } from "../totals";

const { labels } = nls.accountDetails;

/** Returns the parts of a chart. Those that are too small to be visible are left out, unless there is no total. */
const slices = (parts: Record<string, number>, total: number, currency: string): DonutPart[] =>
  Object.entries(parts)
    .filter(([, amount]) => !total || amount / total > 1e-8)
    .map(([name, amount]) => ({ name, value: { amount, currency } }));

/** The assets and liabilities of all parties, or of one. */
export default screen(
  ({ rootModel }: ComponentParams<object, Position>) => positionFilter(rootModel),
  (filter) => (
    <PageSection heading={labels.title}>
      <Loaded reading={filter.holdings}>
        {() => {
          const { currency } = filter;
          // If the holdings are partial, a type without any holdings gets NaN instead of zero, and
          // NaN spreads to the sums it's part of. `slices` then keeps all parts of that chart,
          // because a total of NaN counts as no total.
          const totals = totalsOfHoldings(filter.shown, filter.holdings.partial);
          // The labels are the keys, so two equal labels within one chart would merge into one
          // part. Overpaid cards are added only if there are any: an amount of 0 is falsy, and
          // spreading it adds nothing.
          const assets = {
            [labels.casa]: totals.totalCASAPositiveAmount,
            [labels.td]: totals.totalTDAmount,
            ...(totals.cardCreditAmount && { [labels.creditCards]: totals.cardCreditAmount }),
          };
          // A chart needs positive amounts, but overdrafts are totalled below zero: -250.2 becomes
          // 250.2 here. The other two totals have already been turned round.
          const liabilities = {
            [labels.overdraft]: -totals.totalCASANegativeAmount,
            [labels.loans]: totals.totalLoanAmount,
            [labels.creditCards]: totals.totalCreditCardAmount,
          };
          // The net worth is shown as unknown for any partial holdings, even if the totals happen
          // to be numbers: a list that is lacking could still change them. With assets of 6320.9,
          // a part of 1000.1 is about 16% and stays, while a part of 0 is left out.
          return (
            <>
              <PositionFilter filter={filter} texts={labels} />
              <SimpleGrid type="container" cols={{ base: 1, "40rem": 2 }} style={{ alignItems: "start" }}>
                <Donut label={labels.assets} parts={slices(assets, totals.assetsAmount, currency)} />
                <Donut label={labels.liabilities} parts={slices(liabilities, totals.liabilitiesAmount, currency)} />
              </SimpleGrid>
              <Rows
                rows={[
                  {
                    label: labels.netWorth,
                    value: filter.holdings.partial ? unknownAmount(currency) : { amount: totals.netWorth, currency },
                  },
                ]}
              />
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
);
