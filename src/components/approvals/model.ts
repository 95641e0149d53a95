import type { Answer, Requested } from "@/base-models/request";
import { together } from "@/base-models/service/together";
import { baseService } from "@/base-models/service-base";
import { accountsChanged } from "@/framework/elements/api/accounts/account-list";
import { transactionStatus } from "@/framework/elements/api/confirm-screen/transaction-status";
import type { Entries } from "@/framework/elements/api/forms/entries";
import type { ApprovalDecision, Transaction } from "@/records/transactions";
import { decided } from "./decisions";

export type AlikeRequest = Requested & Pick<Transaction, "approvalDetails" | "processingDetails">;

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
}

const resource = "transactions/{transactionId}";

/** An approver's decision. It comes without the version that was read: of two who decide, the bank names the first. */
export const decide = (transactionId: string, action: ApprovalDecision, remarks: string): Promise<Answer<Decided>> =>
  baseService.patch({ url: resource, headers: { "If-Match": "" }, body: { action, remarks: remarks || undefined } }, { transactionId });

/** Why nothing came of a decision that the bank has taken: what was approved can still be refused when it is carried out. */
const refusalOf = (answer: Answer<Partial<Decided>>): string | undefined =>
  transactionStatus(answer) === "REJECT_BY_HOST" ? (answer.transactionAction?.transactionDTO.errors?.[0]?.errorMessage ?? "") : undefined;

/** What became of a decision among several. */
interface Outcome {
  /** Why it failed, if it did. */
  reason?: string;
  /** The request still waits for somebody else. */
  waits?: boolean;
}

/** Decides on several requests at once. */
export async function decideAll(all: readonly Transaction[], action: ApprovalDecision, remarks: string): Promise<Outcome[]> {
  const { parts } = await together(() => all.map(({ transactionId }) => decide(transactionId, action, remarks)), { tellsParts: true });
  decided();
  accountsChanged();
  return parts.map(({ answer, reason = "" }) =>
    answer ? { reason: refusalOf(answer), waits: transactionStatus(answer) === "MID_LEVEL_APPROVED" } : { reason },
  );
}
