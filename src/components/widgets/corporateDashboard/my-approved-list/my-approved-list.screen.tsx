/*
 * Shows the requests the user has decided on in a chosen period, by kind. The period filter and
 * the view model share one period object, and a search reads the counts for the dates it holds at
 * that moment. The counts are read on opening, on each search and after further decisions.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { afterDecisions } from "@/components/approvals/decisions";
import { KindChoice, newChoice } from "@/components/approvals/kind-choice";
import { PeriodFilter, recentDays } from "@/components/approvals/period-filter";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { type ApprovalPeriod, decidedOf, fetchCounts } from "@/records/approvals";
import { nls } from "@/resources/nls/maker-work-box";
import { nls as table } from "@/resources/nls/table";

/**
 * The filter gets this period object itself, and its onSearch hands over no dates, so search has
 * to take them from here.
 */
const approvedList = () => ({
  choice: newChoice(),
  period: observable(recentDays()),
  counts: reading((period: ApprovalPeriod) => fetchCounts("approved", { period, sample: "my-approved-list" })),
  closed: undefined as (() => void) | undefined,
  opened() {
    this.search();
    // Keeps the function that ends the listening for decisions, so that it can be called on
    // closing.
    this.closed = afterDecisions(() => this.search());
  },
  // Passes a copy, so later changes to the filter don't alter the period of a read that has
  // already started.
  search() {
    return this.counts.read({ ...this.period });
  },
});

/** The requests that the user has decided on, by kind. */
export default screen(
  approvedList,
  (vm, dashboard) => (
    <PageSection
      heading={dashboard.isDashboard ? nls.approvedHeader : undefined}
      aside={<PeriodFilter period={vm.period} onSearch={() => vm.search()} />}
    >
      <Loaded reading={vm.counts}>
        {(records) => (
          <KindChoice
            label={nls.navBarDescription}
            choice={vm.choice}
            counts={decidedOf(records)}
            params={{ view: "approved", ...vm.period }}
            ungrouped={configuration.userSegment.endsWith("ADMIN")}
            empty={table.empty}
          />
        )}
      </Loaded>
    </PageSection>
  ),
  { heading: () => nls.approvedHeader },
);
