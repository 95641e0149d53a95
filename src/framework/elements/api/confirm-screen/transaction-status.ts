import { type Answer, FailedCall } from "@/base-models/request";
import { outcomeOfReply } from "@/base-models/service/outcome";
import type { nls as confirmTexts } from "@/resources/nls/confirm-screen";

export type TransactionStatus = keyof typeof confirmTexts.confirm.status;

/** The data about a transaction that a response may contain. */
export interface TransactionRecord {
  status?: { result?: string; referenceNumber?: string };
  /** The host's number for the transaction. Each host uses one of these names. */
  externalReferenceId?: string;
  externalReferenceNumber?: string;
  hostReference?: string;
  /** Set by the app if the bank accepted a payment, but couldn't make it. `reason` is missing if the bank gave none. */
  unpaid?: { reason?: string };
  transactionAction?: {
    transactionDTO?: {
      processingDetails?: { status?: string; currentStep?: string };
      approvalDetails?: { status?: string };
      errors?: { errorMessage: string }[];
    };
  };
}

/** The response to a call, or the failed call if its failure is the outcome. */
export type TransactionAnswer = Answer | FailedCall;

export const statusRecord = (answer: TransactionAnswer): TransactionRecord =>
  (answer instanceof FailedCall ? (answer.responseJSON ?? {}) : answer) as TransactionRecord;

const byProcessing: Record<string, TransactionStatus> = { S: "FINAL_LEVEL_APPROVED", P: "MID_LEVEL_APPROVED", F: "REJECT" };

/** The status by the approvers' decision, if the response contains no more than that. */
const byApproval: Record<string, TransactionStatus> = {
  APPROVED: "FINAL_LEVEL_APPROVED",
  COMPLETED: "FINAL_LEVEL_APPROVED",
  PENDING_APPROVAL: "MID_LEVEL_APPROVED",
  REJECTED: "REJECT",
  MODIFICATION_REQUESTED: "REJECT",
};

const completedStatuses: (TransactionStatus | undefined)[] = ["AUTO_AUTH", "FINAL_LEVEL_APPROVED"];

/** True if the bank has carried out a transaction. */
export const isCompleted = (answer: TransactionAnswer): boolean => completedStatuses.includes(transactionStatus(answer));

/** Returns the status of a transaction. Undefined if its record contains none that is known. */
export function transactionStatus(answer: TransactionAnswer): TransactionStatus | undefined {
  if (answer instanceof FailedCall) return answer.mayBeDone ? "UNKNOWN" : "REJECT_BY_HOST";
  const httpStatus = answer.getResponseStatus();
  const record = statusRecord(answer);
  if (record.unpaid) return "REJECT_BY_HOST";
  const outcome = outcomeOfReply(httpStatus, record, true); // whether it confirms a success was already checked when it arrived
  if (outcome === "refused") return "REJECT_BY_HOST";
  if (outcome === "unknown") return "UNKNOWN";
  const transaction = record.transactionAction?.transactionDTO;
  if (!transaction) return httpStatus === 202 ? "INITIATED" : "AUTO_AUTH";
  const { status, currentStep } = transaction.processingDetails ?? {};
  if (!status) {
    const approval = byApproval[transaction.approvalDetails?.status ?? ""];
    return approval === "FINAL_LEVEL_APPROVED" && transaction.errors?.length ? "REJECT_BY_HOST" : approval;
  }
  // A transaction that is being carried out no longer awaits approval.
  if (currentStep === "exec" && status !== "S") return status === "F" ? "REJECT_BY_HOST" : "FINAL_LEVEL_APPROVED";
  return byProcessing[status];
}
