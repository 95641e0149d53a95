import type { ReactNode } from "react";
import type { Answer } from "@/base-models/request";
import type { BatchResult } from "@/base-models/service/batch-calls";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import type { SectionedRows } from "../display/row-sections";
import { withChanges } from "../display/sections";
import type { Confirmation, ConfirmScreenParams, FollowUps, OutcomeText } from "./confirmation";
import { countsOf } from "./outcome-texts";
import { isCompleted, type TransactionStatus } from "./transaction-status";

/** The data for the confirm screen that follows a request. */
export interface Transaction<T extends Answer> {
  /** The transaction's name on the confirm screen. */
  transactionName: string;
  /** The confirm screen's heading, if it isn't made from that name. */
  outcomeHeading?: string;
  /** The confirm screen's message, or one for each status. */
  messages?: OutcomeText;
  /** Further content for the confirm screen. */
  confirmation?: Confirmation | ((answer: T) => Confirmation);
  /** The next steps that are offered whatever the outcome is, also while the request awaits approval. */
  followUps?: FollowUps;
  /**
   * True if the `confirmation` function handles every outcome, including requests that await approval or were refused. If several requests
   * were sent, it also describes each of them.
   */
  atEachStatus?: boolean;
  /** The flow's view model, for a partial on the confirm screen. */
  flow?: object;
}

/** Returns the bank's reasons for refusing some of several requests. */
const refusals = ({ parts = [] }: Answer & { parts?: readonly BatchResult[] }) => parts.flatMap(({ reason }) => reason ?? []).join(" ");

const endOf = ({ status }: BatchResult): TransactionStatus => {
  if (status >= 400) return status < 500 ? "REJECT_BY_HOST" : "UNKNOWN";
  return status === 202 ? "INITIATED" : "AUTO_AUTH";
};

/** If several requests ended differently, returns their number by status, so that the whole isn't shown as completed. */
function takenInPart({ parts = [] }: Answer & { parts?: readonly BatchResult[] }): Confirmation {
  const counts = countsOf(parts.map((part) => confirmTexts.confirm.status[endOf(part)]));
  return counts ? { parts, statusMessages: () => counts } : {};
}

/** Returns the rows for a request that hasn't been carried out yet: with old and new values, and without those about its result. */
function toBeDone(rows: SectionedRows, before?: SectionedRows): SectionedRows {
  const [now, then] = [rows, before].map((all) => all?.filter((row) => !row || "heading" in row || !row.result));
  return then ? withChanges(now!, then) : now!;
}

/**
 * Returns the parameters of the confirm screen for a transaction. It shows the rows and details of the review again, unless the flow
 * provides others. A `confirmation` function only runs once the bank has carried out the transaction, or if `atEachStatus` is set. Until
 * then, and after a refusal, the texts are the usual ones or those of `messages`, and the rows are those of a request.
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
