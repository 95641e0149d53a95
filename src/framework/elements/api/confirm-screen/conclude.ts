import type { Answer } from "@/framework/base-models/request";
import type { SectionedRows } from "../display/row-sections";
import type { Confirmation, ConfirmScreenParams, OutcomeText } from "./confirmation";
import { isCompleted } from "./transaction-status";

/** What an element must know to lead from a call to its confirm screen. */
export interface Transaction<T extends Answer> {
  /** What the confirm screen calls it. */
  transactionName: string;
  /** What the confirm screen says at each status. */
  messages?: OutcomeText;
  /** What the confirm screen says and offers beyond the usual. */
  confirmation?: Confirmation | ((answer: T) => Confirmation);
  /** The answer tells what became of each of several requests, also of those that wait or were refused. */
  inParts?: boolean;
  /** The flow's view model, for a partial on the confirm screen. */
  flow?: object;
}

/**
 * The parameters of the confirm screen that ends a transaction. It repeats the rows unless the flow gives others. What the answer tells
 * is known only once the bank has carried the transaction out: until then, and after a refusal, the usual words hold.
 */
export const conclude = <T extends Answer>(
  transactionResponse: T,
  { transactionName, messages, confirmation, inParts }: Omit<Transaction<T>, "flow">,
  rows?: SectionedRows,
): ConfirmScreenParams => ({
  transactionResponse,
  transactionName,
  confirmScreenDetails: rows,
  successMessage: messages,
  ...(typeof confirmation !== "function"
    ? confirmation
    : (inParts || isCompleted(transactionResponse)) && confirmation(transactionResponse)),
});
