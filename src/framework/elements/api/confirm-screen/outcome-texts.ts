import { configuration } from "@/base-models/constants/constants";
import { format, joinTexts, withLabel } from "@/base-models/formatters";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import type { OutcomeText, TransactionOutcome } from "./confirmation";
import type { TransactionStatus } from "./transaction-status";

const texts = confirmTexts.confirm;
const completedStatuses = ["AUTO_AUTH", "FINAL_LEVEL_APPROVED"];
const refused = ["REJECT", "REJECT_BY_HOST"];
/** The messages to an approver, by the status after the decision. */
const decisions: Partial<Record<TransactionStatus, string>> = texts.decisions;

/** Returns the message at the top of the confirm screen: the flow's own, or else the usual one. */
export const successMessage = (concluded: TransactionOutcome, own?: OutcomeText): string =>
  fill(
    (typeof own === "string" && !completedStatuses.includes(concluded.status!) ? "" : ownText(own, concluded)) || usualMessage(concluded),
    concluded,
  );

export const statusMessage = (concluded: TransactionOutcome, own?: OutcomeText): string =>
  fill(
    ownText(own, concluded) || (concluded.pending ? texts.pendingText : concluded.status ? texts.status[concluded.status] : ""),
    concluded,
  );

/** Counts the outcomes of requests that were sent together, e.g. "Completed: 1, Failed: 2". Undefined if they ended alike. */
export function countsOf(ends: readonly string[]): string | undefined {
  const different = [...new Set(ends)];
  if (different.length > 1) return joinTexts(different.map((end) => withLabel(end, ends.filter((other) => other === end).length)));
}

/** Returns a flow's own text for a status. Undefined if there is none. */
export function ownText(own: OutcomeText | undefined, concluded: TransactionOutcome): string | undefined {
  if (typeof own === "function") return own(concluded);
  return typeof own === "object" ? own[concluded.status!] : own;
}

function usualMessage({ status, pending }: TransactionOutcome): string {
  const { userSegment } = configuration;
  if (pending && status === "AUTO_AUTH") return texts.defaultSuccessMessage;
  if (userSegment === "ADMIN" || userSegment === "CORPADMIN") return status ? texts.staticMessages[userSegment][status] : "";
  const decision = userSegment !== "RETAIL" && decisions[status!];
  if (decision) return decision;
  if (refused.includes(status!)) return texts.refusedMessage;
  if (status === "UNKNOWN") return texts.unknownMessage;
  return userSegment === "RETAIL" && completedStatuses.includes(status!) ? texts.RETAIL_SUCCESS_MESSAGE : texts.defaultSuccessMessage;
}

/**
 * Fills in the placeholders. Both numbers have two names, as the bundles differ. If the bank hasn't returned a reference number, the
 * sentence about it is left out.
 */
const fill = (text: string, { transactionName, status, transactionID, hostReferenceNumber }: TransactionOutcome) =>
  format(transactionID ? text : text.replace(/ [^.]*\{(referenceNo|transactionID)\}\./, ""), {
    txnName: transactionName,
    status: status && texts.status[status],
    transactionID,
    referenceNo: transactionID,
    hostReferenceNumber,
    hostReferenceNo: hostReferenceNumber,
  });
