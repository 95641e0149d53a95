import { unlessLate } from "@/base-models/calls/unless-late";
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
  /** What may be the same by mistake. */
  alike?: AlikeRequest[];
  /** What its maker has entered. Nobody else is told. */
  entries?: Entries;
}

interface Told extends Pick<Found, "alike"> {
  transactionDTO: Transaction;
  pendingApproval?: boolean;
  /** The text that `PUT /v1/transactions/{transactionId}/entries` has sent, for its sender alone. */
  entries?: string;
}

/** A transaction with all that has happened to it by now, and whether it waits for the user. */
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

/** An approver's decision. It comes without the version that was read: of two who decide, the bank names the first. */
export async function decide(transactionId: string, action: ApprovalDecision, remarks: string): Promise<Answer<Decided>> {
  const answer: Answer<Decided> = await baseService.patch(
    { url: resource, headers: { "If-Match": "" }, body: { action, remarks: remarks || undefined } },
    { transactionId },
  );
  return withCounts(answer);
}

/** A bank that doesn't say with the request what became of the payments in it names them in its answer. */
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

/** Of the records in what nobody had to approve the bank may have refused some, too: its answer doesn't say so, but its transaction does. */
export async function withOutcome<T extends object>(answer: Answer<T>): Promise<Answer<T & Partial<Decided>>> {
  const { referenceNumber } = statusRecord(answer).status ?? {};
  if (transactionStatus(answer) !== "AUTO_AUTH" || !referenceNumber) return answer;
  const transactionDTO = (await unlessLate(() => fetchTransaction(referenceNumber)))?.transaction;
  return transactionDTO?.processingDetails.failed ? Object.assign(answer, { transactionAction: { transactionDTO } }) : answer;
}

/** What became of a decision among several. */
interface Outcome {
  /** Why it failed as a whole or in part, if it did: what was approved can still be refused when it is carried out. */
  reason?: string;
  /** The request still waits for somebody else. */
  waits?: boolean;
  /** Nobody knows whether the bank has taken it. */
  inDoubt?: boolean;
  /** How much of what is in it the bank has carried out and refused, if it tells. */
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

/** How many requests were taken, and how many failed. Where one was taken in part, what is in them counts, as it does for one alone. */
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
