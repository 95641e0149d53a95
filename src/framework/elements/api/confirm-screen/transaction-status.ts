import { type Answer, FailedCall } from "@/base-models/request";
import { outcomeOfReply } from "@/base-models/service/outcome";
import type { nls } from "@/resources/nls/confirm-screen";

export type TransactionStatus = keyof typeof nls.confirm.status;

/** What an answer may tell of the transaction that it is about. */
export interface TransactionRecord {
  status?: { result?: string; referenceNumber?: string };
  /** Hosts name the number under which they keep a transaction in one of these ways. */
  externalReferenceId?: string;
  externalReferenceNumber?: string;
  hostReference?: string;
  transactionAction?: {
    transactionDTO?: {
      processingDetails?: { status?: string; currentStep?: string };
      approvalDetails?: { status?: string };
      errors?: { errorMessage: string }[];
    };
  };
}

/** A call's answer, or the failed call where its failure is the outcome. */
export type TransactionAnswer = Answer | FailedCall;

export const statusRecord = (answer: TransactionAnswer): TransactionRecord =>
  (answer instanceof FailedCall ? (answer.responseJSON ?? {}) : answer) as TransactionRecord;

const byProcessing: Record<string, TransactionStatus> = { S: "FINAL_LEVEL_APPROVED", P: "MID_LEVEL_APPROVED", F: "REJECT" };

/** What its approvers have made of it, where the bank tells no more. */
const byApproval: Record<string, TransactionStatus> = {
  APPROVED: "FINAL_LEVEL_APPROVED",
  COMPLETED: "FINAL_LEVEL_APPROVED",
  PENDING_APPROVAL: "MID_LEVEL_APPROVED",
  REJECTED: "REJECT",
  MODIFICATION_REQUESTED: "REJECT",
};

const completedStatuses: (TransactionStatus | undefined)[] = ["AUTO_AUTH", "FINAL_LEVEL_APPROVED"];

/** Whether the bank has carried a transaction out. */
export const isCompleted = (answer: TransactionAnswer): boolean => completedStatuses.includes(transactionStatus(answer));

/** How far a transaction has come. Undefined where its record says nothing that is known. */
export function transactionStatus(answer: TransactionAnswer): TransactionStatus | undefined {
  if (answer instanceof FailedCall) return answer.mayBeDone ? "UNKNOWN" : "REJECT_BY_HOST";
  const httpStatus = answer.getResponseStatus();
  const record = statusRecord(answer);
  const outcome = outcomeOfReply(httpStatus, record, true); // whether it says that it was done was asked when it came
  if (outcome === "refused") return "REJECT_BY_HOST";
  if (outcome === "unknown") return "UNKNOWN";
  const transaction = record.transactionAction?.transactionDTO;
  if (!transaction) return httpStatus === 202 ? "INITIATED" : "AUTO_AUTH";
  const { status, currentStep } = transaction.processingDetails ?? {};
  if (!status) {
    const approval = byApproval[transaction.approvalDetails?.status ?? ""];
    return approval === "FINAL_LEVEL_APPROVED" && transaction.errors?.length ? "REJECT_BY_HOST" : approval;
  }
  // What is being carried out waits for no approver any more.
  if (currentStep === "exec" && status !== "S") return status === "F" ? "REJECT_BY_HOST" : "FINAL_LEVEL_APPROVED";
  return byProcessing[status];
}
