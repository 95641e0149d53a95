/*
 * Shows the sweep-in links for a last check, sends them on confirmation and describes the outcome.
 * The answer has one status for each link, so a single request can partly succeed. `isTaken`
 * splits the links, and this split decides both the message and the details that the confirmation
 * lists.
 */
import { countsOf } from "@/framework/elements/api/confirm-screen/outcome-texts";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as status } from "../multiple-sweep-in-instruction-status.texts";
import { manageAnother } from "../sweep-in-instruction/manage-another";
import { outcomeOf } from "../sweep-in-instruction/outcome";
import type { SweepInAnswer, SweepInRequest, SweepInStatus } from "../sweep-in-instruction/view-model";
import { nls } from "../sweep-in-instruction.texts";

const { labels, message } = nls;

/**
 * Counts a link as taken if its status is below 400. That includes 202, which is only initiated,
 * as well as 200.
 */
const isTaken = ({ status }: SweepInStatus) => status < 400;

/**
 * Returns the message for the outcome. If the bank refused only some links, a function returns it, as it then also has to appear while the
 * others await approval.
 */
const outcome = (statuses: SweepInStatus[]) => {
  // With statuses 200 and 202 this gives the success message, with 200 and 400 the function below,
  // and with 400 and 500 undefined. An empty list also gives the success message, since `every` is
  // true for it.
  if (statuses.every(isTaken)) return message.successMessage;
  return statuses.some(isTaken) ? () => message.failureMessage : undefined;
};

/**
 * The confirmation lists the taken links first, each with its reference number, and then the
 * refused ones with their status and reason. Within both groups the links keep the order of the
 * answer.
 */
export default reviewScreen<SweepInRequest, SweepInAnswer>((data, send) => (
  <Review
    transactionName={nls.title}
    banner={labels.reviewHeader}
    rows={[{ label: labels.sourceAcct, value: data.accountId }]}
    onConfirm={send}
    atEachStatus
    confirmation={({ statuses }) => ({
      successMessage: outcome(statuses),
      // Counts the links by outcome, using the same `outcomeOf` as the table of statuses, so the
      // two agree.
      statusMessages: () => countsOf(statuses.map(outcomeOf)),
      parts: statuses,
      confirmScreenDetails: [
        { label: labels.sourceAcct, value: data.accountId },
        ...statuses.filter(isTaken).flatMap(({ accountId, hostRefNo }) => [
          { label: labels.hostRefNo, value: hostRefNo },
          { label: labels.providerAcct, value: accountId },
        ]),
        ...statuses
          .filter((link) => !isTaken(link))
          .flatMap((link) => [
            { label: labels.providerAcct, value: link.accountId },
            { label: status.label.status, value: outcomeOf(link) },
            { label: status.label.failureReason, value: link.failureReason },
          ]),
      ],
      more: {
        text: confirmTexts.confirm.sweepInTransactionStatus,
        // Hands over the statuses already received, as the screen that opens doesn't load them
        // itself.
        onClick: ({ dashboard }) => dashboard.loadComponent("multiple-sweep-in-instruction-status", { statuses }),
      },
      actions: [manageAnother],
    })}
  >
    <PageSection heading={labels.providerAccount}>
      <Table
        label={labels.providerAccount}
        rows={data.links}
        columns={[
          { key: "id", label: labels.accountNo },
          { key: "partyName", label: labels.partyName },
          { key: "availableBalance", label: labels.balance },
          { key: "isNew", label: status.headerSmall, value: ({ isNew }) => isNew && <StatusBadge kind="good">{labels.new}</StatusBadge> },
        ]}
      />
    </PageSection>
  </Review>
));
