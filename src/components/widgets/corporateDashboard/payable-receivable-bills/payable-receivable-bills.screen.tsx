/*
 * Draws a donut for each summary of bills that the bank returns, split into standalone bills and
 * bills under LC. The summaries are read once for the widget, and an empty list gives a text
 * instead of charts. Two donuts stand side by side where the container is wide enough.
 */
import { SimpleGrid } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const { labels } = nls.payableReceivableBillsDetails;

/**
 * The type serves as the React key of its donut, so the list should hold at most one summary of
 * each type.
 */
interface Summary {
  billType: "RECEIVABLE" | "PAYABLE";
  /**
   * Its currency also fills the legend of the whole donut, so the legend says nothing of a
   * different currency in billsUnderLC.
   */
  standaloneBills: Amount;
  billsUnderLC: Amount;
}

/**
 * Keyed by billType, so a new type needs a legend here before it can be drawn.
 */
const legends = { RECEIVABLE: labels.receivableLegendText, PAYABLE: labels.payableLegendText };

const fetchPayableBills = (): Promise<Summary[]> =>
  fetchOnlyList({
    url: "bills/summary",
    mockedUrl: "design-dashboard/data/corporateDashboard/payable-receivable-bills",
  });

const bills = () =>
  viewModel({
    summaries: reading(fetchPayableBills),
  });

/** The company's receivables and payables from bills of exchange. */
export default screen(
  bills,
  ({ summaries }) => (
    <PageSection heading={labels.title}>
      <Loaded reading={summaries}>
        {(all) =>
          all.length ? (
            <SimpleGrid type="container" cols={{ base: 1, "44rem": 2 }} spacing="xl">
              {all.map(({ billType, standaloneBills, billsUnderLC }) => (
                <Donut
                  key={billType}
                  label={format(legends[billType], { currency: standaloneBills.currency })}
                  parts={[
                    { name: labels.standloneBills, value: standaloneBills },
                    { name: labels.billsUnderLc, value: billsUnderLC },
                  ]}
                />
              ))}
            </SimpleGrid>
          ) : (
            labels.noData
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "summaries" },
);
