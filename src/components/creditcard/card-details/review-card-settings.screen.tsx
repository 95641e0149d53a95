import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Identifier } from "@/records/values";
import { nls as generic } from "@/resources/nls/generic";
import { nls as links } from "../card-links.texts";
import { nls as electronic } from "../electronic-statement.texts";
import { nls } from "./texts";

const { creditCardDetails: labels } = nls;
const { eStatement } = electronic;

/** What was changed of a card on the spot: one of these. */
interface Settings {
  creditCardId: Identifier;
  billingCycleDay?: string;
  isInternationalUsageAllowed?: boolean;
  status?: "SUBSCRIBED" | "UNSUBSCRIBED";
  primaryEmailId?: string;
}

/** Shows such a change to its approver. */
export default reviewScreen<Settings, object>(
  ({ creditCardId, billingCycleDay, isInternationalUsageAllowed: abroad, status, primaryEmailId }) => (
    <Review
      transactionName={labels.header}
      rows={[
        { label: links.card.cardNumber, value: creditCardId },
        { label: labels.billingCycle, value: billingCycleDay },
        { label: labels.internationalUsage, value: abroad === undefined ? undefined : abroad ? generic.common.yes : generic.common.no },
        {
          label: eStatement.estatementHeading,
          value: status && (status === "SUBSCRIBED" ? eStatement.estatement : eStatement.estatementUnsub),
        },
        { label: labels.emailId, value: primaryEmailId },
      ]}
    />
  ),
);
