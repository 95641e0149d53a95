import { forConfirmation } from "@/base-models/calls/unless-late";
import { bidi, joinTexts } from "@/base-models/formatters";
import type { Answer, PendingRequest } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService } from "@/base-models/service-base";
import { accountsChanged } from "@/framework/elements/api/accounts/account-list";
import { statusRecord, transactionStatus } from "@/framework/elements/api/confirm-screen/transaction-status";
import type { Entries } from "@/framework/elements/api/forms/entries";
import type { Instruction } from "@/records/payments";
import type { ApprovalDecision, Transaction } from "@/records/transactions";
import { decided } from "./decisions";
import { partsText } from "./parts-text";

export type AlikeRequest = PendingRequest & Pick<Transaction, "approvalDetails" | "processingDetails">;

export interface Found {
  transaction: Transaction;
  mayDecide: boolean;
  /** Other requests that may be the same by mistake. */
  alike?: AlikeRequest[];
  /** The maker's entries. Only the maker receives them. */
  entries?: Entries;
}

interface Told extends Pick<Found, "alike"> {
  transactionDTO: Transaction;
  pendingApproval?: boolean;
  /** The text that was sent by `PUT /v1/transactions/{transactionId}/entries`. Only its sender receives it. */
  entries?: string;
}

/** Reads a transaction in its current state, and whether the user may decide on it. */
export async function fetchTransaction(transactionId: string): Promise<Found> {
  const answer: Told = await baseService.fetch(
    { url: "transactions/{transactionId}", headers: { "X-Reviewed-Transaction": "" } },
    { transactionId },
  );
  const { transactionDTO: transaction, pendingApproval, alike, entries } = answer;
  return { transaction, mayDecide: !!pendingApproval, alike, entries: entries && JSON.parse(entries) };
}

interface Decided {
  transactionAction: { transactionDTO: Transaction };
  instruction?: Pick<Instruction, "status" | "frequency" | "executions">;
}

const resource = "transactions/{transactionId}";

/**
 * Sends an approver's decision, without the version of the transaction that was read. If two approvers decide, the bank can then tell the
 * second one who was first.
 */
export async function decide(transactionId: string, action: ApprovalDecision, remarks: string): Promise<Answer<Decided>> {
  const answer: Answer<Decided> = await baseService.patch(
    { url: resource, headers: { "If-Match": "" }, body: { action, remarks: remarks || undefined } },
    { transactionId },
  );
  return withCounts(answer);
}

/**
 * Some banks return only the single payments of an instruction, not how many of them were made. If any has failed, this adds the numbers
 * and the reasons to the transaction.
 */
function withCounts(answer: Answer<Decided>): Answer<Decided> {
  const { transactionAction, instruction } = answer;
  const { transactionDTO: transaction } = transactionAction ?? {};
  const payments = instruction?.executions ?? [];
  const unpaid = payments.filter(({ status, failureReason }) => status === "ERR" || failureReason);
  if (!transaction || !unpaid.length || transaction.processingDetails.failed !== undefined) return answer;
  const goesOn = instruction!.status === "ACT" && instruction!.frequency;
  const end = unpaid.length < payments.length ? "S" : "F";
  transaction.processingDetails = {
    status: goesOn ? "P" : end,
    currentStep: "exec",
    succeeded: payments.length - unpaid.length,
    failed: unpaid.length,
  };
  transaction.errors = unpaid.flatMap(({ failureReason: errorMessage }) => (errorMessage ? { errorMessage } : []));
  return answer;
}

/**
 * Adds the transaction to the response if the request needed no approval and the bank has refused any of its records. The response itself
 * doesn't say so. `isUnread` is true if the transaction can't be read in time, so that this isn't known.
 */
export async function withOutcome<T extends object>(answer: Answer<T>): Promise<Answer<T & Partial<Decided> & { isUnread?: boolean }>> {
  const { referenceNumber } = statusRecord(answer).status ?? {};
  if (transactionStatus(answer) !== "AUTO_AUTH" || !referenceNumber) return answer;
  const transactionDTO = (await forConfirmation(() => fetchTransaction(referenceNumber)))?.transaction;
  if (!transactionDTO) return Object.assign(answer, { isUnread: true });
  return transactionDTO.processingDetails.failed ? Object.assign(answer, { transactionAction: { transactionDTO } }) : answer;
}

/** The outcome of one of several decisions. */
interface Outcome {
  /** Why it failed, completely or in part. This includes approved requests that the bank refused when it carried them out. */
  reason?: string;
  /** True if the request still awaits another approver. */
  waits?: boolean;
  /** True if it isn't known whether the bank has accepted the decision. */
  inDoubt?: boolean;
  /** How many payments or records in the request the bank has carried out, and how many it has refused, if it returns that. */
  succeeded?: number;
  failed?: number;
}

function outcomeOf(answer: Answer<Decided>): Outcome {
  const { errors = [], processingDetails } = answer.transactionAction?.transactionDTO ?? {};
  const status = transactionStatus(answer);
  const { succeeded, failed } = processingDetails ?? {};
  if (status !== "REJECT_BY_HOST" && !failed) return { waits: status === "MID_LEVEL_APPROVED", succeeded, failed };
  const parts = partsText(answer.transactionAction.transactionDTO);
  const reason = joinTexts(errors.map(({ errorMessage }) => errorMessage));
  return { reason: parts ? bidi`${reason} (${parts})` : reason, succeeded, failed };
}

/**
 * Counts the requests that succeeded and failed. If one of them succeeded only in part, the payments or records in the requests are counted
 * instead, as far as their numbers are known.
 */
export function countOutcomes(outcomes: readonly Outcome[]): { succeeded: number; failed: number } {
  const isMixed = outcomes.some(({ succeeded, failed }) => succeeded && failed);
  const total = { succeeded: 0, failed: 0 };
  for (const { reason, succeeded = 0, failed = 0 } of outcomes) {
    const isTold = isMixed && succeeded + failed > 0;
    total.succeeded += isTold ? succeeded : Number(reason === undefined);
    total.failed += isTold ? failed : Number(reason !== undefined);
  }
  return total;
}

/** Decides on several requests at once. */
export async function decideAll(all: readonly Transaction[], action: ApprovalDecision, remarks: string): Promise<Outcome[]> {
  const { parts } = await batchCalls(() => all.map(({ transactionId }) => decide(transactionId, action, remarks)), { showsResults: true });
  decided();
  accountsChanged();
  return parts.map(({ answer, reason = "", status }) => (answer ? outcomeOf(answer) : { reason, inDoubt: status >= 500 }));
}
