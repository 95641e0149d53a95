import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { nls } from "@/resources/nls/recent-payments";
import { isAhead, type TransactionState } from "./ahead";
import { partsText } from "./parts-text";
import { nls as journey } from "./transaction-journey.texts";

/** How each status is marked: as pending, as a good or bad end, or as neutral if the request is back with its maker. */
export const kinds = {
  PENDING_APPROVAL: "waiting",
  INITIATED: "waiting",
  APPROVED: "good",
  COMPLETED: "good",
  REJECTED: "bad",
  EXPIRED: "bad",
  MODIFICATION_REQUESTED: "neutral",
} as const;

const texts = journey.transactionJourney;

/**
 * The status of a request. The bank can still refuse an approved request when it carries it out, and a request that was sent back is closed
 * once its maker has sent it again.
 */
export function TransactionStatus(transaction: TransactionState) {
  const { approvalDetails, processingDetails, replacedBy } = transaction;
  const { status } = approvalDetails;
  const parts = partsText(transaction);
  if (parts) return <StatusBadge kind={processingDetails.failed ? "bad" : "waiting"}>{parts}</StatusBadge>;
  if (processingDetails.status === "F" && processingDetails.currentStep === "exec")
    return <StatusBadge kind="bad">{texts.failed}</StatusBadge>;
  if (replacedBy) return <StatusBadge kind="neutral">{texts.replaced}</StatusBadge>;
  if (isAhead(transaction)) return <StatusBadge kind="waiting">{texts.pending}</StatusBadge>;
  return <StatusBadge kind={kinds[status]}>{nls.status[status] ?? status}</StatusBadge>;
}
