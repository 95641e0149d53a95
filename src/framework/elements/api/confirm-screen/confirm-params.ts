import type { ReactNode } from "react";
import type { Answer } from "@/base-models/request";
import type { BatchResult } from "@/base-models/service/batch-calls";
import { nls } from "@/resources/nls/confirm-screen";
import type { SectionedRows } from "../display/row-sections";
import { withChanges } from "../display/sections";
import type { Confirmation, ConfirmScreenParams, FollowUps, OutcomeText } from "./confirmation";
import { countsOf } from "./outcome-texts";
import { isCompleted, type TransactionStatus } from "./transaction-status";

/** What an element must know to lead from a call to its confirm screen. */
export interface Transaction<T extends Answer> {
  /** What the confirm screen calls it. */
  transactionName: string;
  /** The confirm screen's heading, where it isn't made of that name. */
  outcomeHeading?: string;
  /** What the confirm screen says at each status. */
  messages?: OutcomeText;
  /** What the confirm screen says and offers beyond the usual. */
  confirmation?: Confirmation | ((answer: T) => Confirmation);
  /** What there is to go on with whatever became of it, also while it waits for an approver. */
  followUps?: FollowUps;
  /** The `confirmation` is asked whatever became of the request, also where it waits or was refused, and of several tells of each. */
  atEachStatus?: boolean;
  /** The flow's view model, for a partial on the confirm screen. */
  flow?: object;
}

/** Why the bank has refused some of several requests, while it took the others. */
const refusals = ({ parts = [] }: Answer & { parts?: readonly BatchResult[] }) => parts.flatMap(({ reason }) => reason ?? []).join(" ");

const endOf = ({ status }: BatchResult): TransactionStatus => {
  if (status >= 400) return status < 500 ? "REJECT_BY_HOST" : "UNKNOWN";
  return status === 202 ? "INITIATED" : "AUTO_AUTH";
};

/** Where the bank has refused some of several requests, the whole isn't called done. */
function takenInPart({ parts = [] }: Answer & { parts?: readonly BatchResult[] }): Confirmation {
  const counts = countsOf(parts.map((part) => nls.confirm.status[endOf(part)]));
  return counts ? { parts, statusMessages: () => counts } : {};
}

/** What is to be done yet: old and new, and nothing of what will come of it. */
function toBeDone(rows: SectionedRows, before?: SectionedRows): SectionedRows {
  const [now, then] = [rows, before].map((all) => all?.filter((row) => !row || "heading" in row || !row.result));
  return then ? withChanges(now!, then) : now!;
}

/**
 * The parameters of the confirm screen that ends a transaction. It repeats the rows and what stands below them unless the flow gives others. What
 * the answer tells is known only once the bank has carried the transaction out: until then, and after a refusal, the usual words hold, and the
 * rows are those of a request.
 */
export function confirmParams<T extends Answer>(
  transactionResponse: T,
  { transactionName, outcomeHeading, messages, confirmation, followUps, atEachStatus }: Omit<Transaction<T>, "flow">,
  rows?: SectionedRows,
  before?: SectionedRows,
  details?: ReactNode,
): ConfirmScreenParams {
  const isAsked = typeof confirmation !== "function" || atEachStatus || isCompleted(transactionResponse);
  const own = isAsked ? (typeof confirmation === "function" ? confirmation(transactionResponse) : confirmation) : undefined;
  const isDone = isCompleted(transactionResponse) && !own?.pending;
  const warning = !atEachStatus && refusals(transactionResponse);
  return {
    transactionResponse,
    transactionName,
    ...(warning && { warning, ...takenInPart(transactionResponse) }),
    ...(outcomeHeading && { heading: outcomeHeading }),
    successMessage: messages,
    ...own,
    ...(details && !own?.confirmScreenDetails && { details }),
    confirmScreenDetails: own?.confirmScreenDetails ?? (isDone ? rows : rows && toBeDone(rows, before)),
    ...(followUps && { actions: [...(own?.actions ?? []), ...followUps] }),
  };
}
