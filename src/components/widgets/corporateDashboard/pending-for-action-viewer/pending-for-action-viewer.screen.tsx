import { IconChecklist } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchCounts } from "@/records/approvals";
import { nls } from "./texts";

const { labels } = nls.pendingActionMailDetails;

const pendingForViewer = ({ dashboard }: ComponentParams) => ({
  /** The number of requests that await the user's approval. Null if the bank returns no counts, or if they can't be read. */
  total: reading(async () => {
    const sample = "pending-for-action/pending-for-action-viewer";
    const counts = await unlessFailed(() => fetchCounts("approval", { sample, showMessage: false }), []);
    return counts.length ? counts.reduce((sum, { pendingApproval = 0 }) => sum + pendingApproval, 0) : null;
  }),
  switchRole: () => dashboard.changeView("checker"),
});

/** Shows viewers how many requests await their approval, and leads to the approver's dashboard. */
export default screen(
  pendingForViewer,
  ({ total, switchRole }) => (
    <Loaded reading={total}>
      {(count) =>
        count == null ? (
          <Card title={labels.msgText} description={labels.noAccess} icon={<IconChecklist aria-hidden />} />
        ) : (
          <Card
            title={labels.msgText}
            count={count}
            icon={<IconChecklist aria-hidden />}
            linkText={labels.msFooterText}
            onClick={switchRole}
          />
        )
      }
    </Loaded>
  ),
  { reads: "total" },
);
