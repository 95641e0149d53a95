/*
 * Lists sweeps of one status at a time and offers documents for the same period once there are
 * any. Opening the screen reads the initial status, and the control switches through show(). The
 * reading first settles the period and then fetches the sweeps, and it returns both together so
 * that the table and the documents agree.
 */
import { Group, SegmentedControl } from "@mantine/core";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { SweepDocuments } from "@/components/liquidity-management/sweep-documents";
import { SweepTable } from "@/components/liquidity-management/sweep-table";
import { fetchSweepLogDetails, sweepPeriod } from "@/components/liquidity-management/sweeps";
import { nls } from "@/components/liquidity-management/view-sweep-log.texts";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { fetchPeriodDate } from "@/records/business-day";
import type { SweepStatus } from "@/records/liquidity";

const sweepLog = () =>
  viewModel({
    status: "S" as SweepStatus,
    found: reading(async (status: SweepStatus) => {
      // The period depends on the status and on a fetched date, so this has to finish before the
      // sweeps can be requested.
      const period = sweepPeriod(status, await fetchPeriodDate());
      return { status, period, sweeps: await fetchSweepLogDetails(status, period) };
    }),
    opened() {
      this.found.read(this.status);
    },
    // Taken out of the model and passed on as a bare function below, so it needs its "this" to
    // stay bound.
    show(status: SweepStatus) {
      this.status = status;
      // Drops the old result before the new read. Otherwise sweeps of the former status could stay
      // visible under the new one.
      this.found.clear();
      this.found.read(status);
    },
  });

/** The sweeps of the last month, or of the next one. */
export default screen(sweepLog, ({ status, found, show }) => (
  <PageSection
    heading={nls.header}
    aside={
      <ScreenLink size="sm" to="view-sweep-log">
        {nls.viewAll}
      </ScreenLink>
    }
  >
    <Group justify="space-between" mb="sm">
      <SegmentedControl aria-label={nls.status} data={optionsOf(nls.statuses)} value={status} onChange={show} />
      {!!found.value?.sweeps.length && <SweepDocuments status={status} period={found.value.period} />}
    </Group>
    <SweepTable status={status} rows={rowsFrom(found, ({ sweeps }) => sweeps)} pageSize={5} />
  </PageSection>
));
