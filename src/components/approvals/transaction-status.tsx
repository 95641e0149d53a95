import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import type { Transaction } from "@/records/transactions";
import { nls } from "@/resources/nls/recent-payments";
import { nls as journey } from "./transaction-journey.texts";

const kinds = {
  PENDING_APPROVAL: "waiting",
  INITIATED: "waiting",
  APPROVED: "good",
  COMPLETED: "good",
  REJECTED: "bad",
  EXPIRED: "bad",
  MODIFICATION_REQUESTED: "neutral",
} as const;

/** What was approved can still be refused when the bank carries it out. */
export function TransactionStatus({
  approvalDetails: { status },
  processingDetails,
}: Pick<Transaction, "approvalDetails" | "processingDetails">) {
  if (processingDetails.status === "F" && processingDetails.currentStep === "exec")
    return <StatusBadge kind="bad">{journey.transactionJourney.failed}</StatusBadge>;
  return <StatusBadge kind={kinds[status]}>{nls.status[status] ?? status}</StatusBadge>;
}
