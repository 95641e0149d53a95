import { type Answer, FailedCall } from "@/framework/base-models/request";
import type { nls } from "@/resources/nls/confirm-screen";

export type TransactionStatus = keyof typeof nls.confirm.status;

/** What an answer may tell of the transaction that it is about. */
export interface TransactionRecord {
  status?: { referenceNumber?: string };
  paramForRU?: string;
  refLinks?: { rel: string }[];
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

export const recordOf = (answer: TransactionAnswer): TransactionRecord =>
  (answer instanceof FailedCall ? (answer.responseJSON ?? {}) : answer) as TransactionRecord;

const byHttpStatus: Record<number, TransactionStatus> = { 200: "AUTO_AUTH", 201: "AUTO_AUTH", 202: "INITIATED" };
const byProcessing: Record<string, TransactionStatus> = { S: "FINAL_LEVEL_APPROVED", P: "MID_LEVEL_APPROVED", F: "REJECT" };

const completed: (TransactionStatus | undefined)[] = ["AUTO_AUTH", "FINAL_LEVEL_APPROVED"];

/** Whether the bank has carried a transaction out. */
export const isCompleted = (answer: TransactionAnswer): boolean => completed.includes(transactionStatus(answer));

/** How far a transaction has come. Undefined where its record says nothing that is known. */
export function transactionStatus(answer: TransactionAnswer): TransactionStatus | undefined {
  const { paramForRU, refLinks, transactionAction } = recordOf(answer);
  if (paramForRU?.includes("ERROR") || refLinks?.[0]?.rel === "FAILURE") return "REJECT_BY_HOST";
  const transaction = transactionAction?.transactionDTO;
  if (!transaction) return byHttpStatus[answer instanceof FailedCall ? answer.status : answer.getResponseStatus()] ?? "REJECT_BY_HOST";
  const { status = "", currentStep } = transaction.processingDetails ?? {};
  return status === "F" && currentStep === "exec" ? "REJECT_BY_HOST" : byProcessing[status];
}
