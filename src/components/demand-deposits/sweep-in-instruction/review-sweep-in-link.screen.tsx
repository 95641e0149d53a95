import { nls } from "@/components/demand-deposits/sweep-in-instruction.texts";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Identifier } from "@/records/values";

const { labels } = nls;

interface Link {
  accountId: Identifier;
  providerAccountId: Identifier;
}

/** One link, as an approver decides on it: each of those that were asked for together is a request of its own. */
export default reviewScreen<Link, object>(({ accountId, providerAccountId }) => (
  <Review
    transactionName={nls.title}
    rows={[
      { label: labels.sourceAcct, value: accountId },
      { label: labels.providerAcct, value: providerAccountId },
    ]}
  />
));
