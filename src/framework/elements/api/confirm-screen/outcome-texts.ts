import { configuration } from "@/base-models/constants/constants";
import { format, joinTexts, withLabel } from "@/base-models/formatters";
import { nls } from "@/resources/nls/confirm-screen";
import type { OutcomeText, TransactionOutcome } from "./confirmation";
import type { TransactionStatus } from "./transaction-status";

const texts = nls.confirm;
const completedStatuses = ["AUTO_AUTH", "FINAL_LEVEL_APPROVED"];
const refused = ["REJECT", "REJECT_BY_HOST"];
/** What an approver is told of the decision. */
const decisions: Partial<Record<TransactionStatus, string>> = texts.decisions;

/** The sentence at the head of the confirm screen: the flow's own, else the usual one. */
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

/** Of requests that were sent together, such as "Completed: 1, Failed: 2"; the usual word where they ended alike. */
export function countsOf(ends: readonly string[]): string | undefined {
  const different = [...new Set(ends)];
  if (different.length > 1) return joinTexts(different.map((end) => withLabel(end, ends.filter((other) => other === end).length)));
}

/** A flow's own text for a status. */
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

/** Bundles name the two numbers in two ways. A sentence about one that the bank hasn't told is left out. */
const fill = (text: string, { transactionName, status, transactionID, hostReferenceNumber }: TransactionOutcome) =>
  format(transactionID ? text : text.replace(/ [^.]*\{(referenceNo|transactionID)\}\./, ""), {
    txnName: transactionName,
    status: status && texts.status[status],
    transactionID,
    referenceNo: transactionID,
    hostReferenceNumber,
    hostReferenceNo: hostReferenceNumber,
  });
