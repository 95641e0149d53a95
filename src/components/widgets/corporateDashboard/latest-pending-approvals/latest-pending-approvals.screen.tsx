import { KindChoice } from "@/components/approvals/kind-choice";
import { fetchCounts } from "@/components/approvals/model";
import { format } from "@/framework/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { nls as actions } from "@/resources/nls/pending-for-action";

const { labels } = nls.pendingApprovalsDetails;

const pendingApprovals = ({ dashboard }: ComponentParams) => ({
  counts: reading(() => fetchCounts("approval", { sample: "latest-pending-approvals/latest-pending-approvals" })),
  opened() {
    if (!dashboard.isDashboard) dashboard.headerName = nls.navBarDescription;
    return this.counts.read();
  },
});

/** What waits for the user's approval, by kind. The same on the approver's home and as a page of its own. */
export default screen(pendingApprovals, (vm, dashboard) => (
  <Loaded reading={vm.counts}>
    {(records) => {
      const counts = records.flatMap(({ transactionType: kind, pendingApproval: count = 0 }) => (kind && count ? { kind, count } : []));
      const total = counts.reduce((sum, { count }) => sum + count, 0);
      return (
        <PageSection heading={dashboard.isDashboard ? format(labels.header, { count: String(total) }) : undefined}>
          <KindChoice
            label={nls.navBarDescription}
            counts={counts}
            params={{ view: "approval", onDecided: () => vm.opened() }}
            empty={actions.noData}
          />
        </PageSection>
      );
    }}
  </Loaded>
));
