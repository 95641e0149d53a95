import { autorun } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { device } from "@/base-models/device";
import { format } from "@/base-models/formatters";
import { afterDecisions } from "@/components/approvals/decisions";
import { KindChoice, newChoice } from "@/components/approvals/kind-choice";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchCounts } from "@/records/approvals";
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { nls as actions } from "../pending-for-action.texts";

const { labels } = nls.pendingApprovalsDetails;

/** Reads how many requests of each kind await the user's approval. Kinds without any are left out. */
const fetchWaiting = async () =>
  (await fetchCounts("approval", { sample: "latest-pending-approvals/latest-pending-approvals" })).flatMap(
    ({ transactionType: kind, pendingApproval: count = 0 }) => (kind && count ? { kind, count } : []),
  );

interface Params {
  /** The kind that is shown first, if any requests of this kind await approval. */
  kind?: string;
}

const pendingApprovals = ({ dashboard, params }: ComponentParams<Params>) => ({
  choice: newChoice(params.kind),
  counts: reading(fetchWaiting),
  closed: undefined as (() => void) | undefined,
  opened() {
    this.counts.read();
    const ends = [
      afterDecisions(() => this.counts.read()),
      autorun(() => {
        if (!dashboard.isDashboard) dashboard.headerName = device.small ? this.title : nls.navBarDescription;
      }),
    ];
    this.closed = () => {
      for (const end of ends) end();
    };
  },
  /** The heading, with the number of requests that await approval. On a page of its own, it's the page's title only on a small screen. */
  get title() {
    const total = this.counts.value?.reduce((sum, { count }) => sum + count, 0);
    return total === undefined ? nls.navBarDescription : format(labels.header, { count: String(total) });
  },
});

/** The requests that await the user's approval, by kind. Used on the approver's home and as a page of its own. */
export default screen(pendingApprovals, (vm, dashboard) => (
  <PageSection heading={dashboard.isDashboard ? vm.title : undefined}>
    <Loaded reading={vm.counts}>
      {(counts) => (
        <KindChoice label={nls.navBarDescription} choice={vm.choice} counts={counts} params={{ view: "approval" }} empty={actions.noData} />
      )}
    </Loaded>
  </PageSection>
));
