/*
 * Draws two donuts from one summary of the customer's deposits, the first by total amount and the
 * second by number of accounts. Both use the same list, so their parts have the same names and
 * order. If the list is empty, buttons for opening a term deposit or a recurring deposit take
 * their place.
 */
import { Group, SimpleGrid } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

interface KindOfDeposit {
  /**
   * Tied to the keys of `labels`, which name the parts of both donuts. A further kind needs a
   * label there first, since the type isn't checked when the answer arrives and the part would
   * have no name.
   */
  type: keyof typeof nls.labels;
  count: number;
  totalAmount: Amount;
}

const fetchSummary = (): Promise<KindOfDeposit[]> => fetchList("depositSummary", { url: "tddetails/overview", version: "cz/v1" });

/** Shows the number of deposits of each kind, and their total amount. */
export default screen(
  () =>
    viewModel({
      summary: reading(fetchSummary),
    }),
  ({ summary }) => (
    <Loaded reading={summary}>
      {(kinds) =>
        kinds.length ? (
          <PageSection>
            <SimpleGrid type="container" cols={{ base: 1, "40rem": 2 }}>
              <Donut
                label={nls.netAssetValue}
                parts={kinds.map(({ type, totalAmount }) => ({ name: nls.labels[type], value: totalAmount }))}
              />
              <Donut label={nls.noofAccounts} parts={kinds.map(({ type, count }) => ({ name: nls.labels[type], value: count }))} />
            </SimpleGrid>
          </PageSection>
        ) : (
          <EmptyState title={nls.checkDeposits}>
            <Group justify="center">
              <ScreenButton to="td-open">{nls.openTd}</ScreenButton>
              <ScreenButton to="create-rd">{nls.openRd}</ScreenButton>
            </Group>
          </EmptyState>
        )
      }
    </Loaded>
  ),
  { heading: nls.cardHeading, reads: "summary" },
);
