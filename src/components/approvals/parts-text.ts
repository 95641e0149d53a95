import { format, joinTexts, withLabel } from "@/base-models/formatters";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import type { Transaction } from "@/records/transactions";
import { isAhead, type TransactionState } from "./ahead";
import { nls } from "./transaction-journey.texts";

const texts = nls.transactionJourney;

/**
 * Describes how many of a request's payments or records the bank has carried out and refused, and whether more will follow, e.g.
 * "Processed: 1, Execution Pending". Undefined if a single status is enough, e.g. if all have succeeded.
 */
export function partsText(transaction: TransactionState): string | undefined {
  const { status, succeeded = 0, failed = 0 } = transaction.processingDetails;
  const ahead = isAhead(transaction);
  const goesOn = ahead && status === "P" && succeeded > 0;
  if (!goesOn && (!failed || succeeded + failed + Number(ahead) < 2)) return undefined;
  return joinTexts([
    succeeded > 0 && withLabel(texts.processed, succeeded),
    failed > 0 && withLabel(texts.failed, failed),
    ahead && texts.pending,
  ]);
}

/**
 * Returns the texts of the confirm screen for a request with several payments or records, if the bank has refused any of them. Otherwise
 * returns an empty record. `sentence` has placeholders for the numbers of successes and failures.
 */
export function inParts(transaction: Transaction | undefined, sentence: string): Confirmation {
  const text = transaction?.processingDetails.failed && partsText(transaction);
  if (!text) return {};
  const { status, succeeded = 0, failed = 0 } = transaction.processingDetails;
  const counts = { successCount: `${succeeded}`, failureCount: `${failed}` };
  const whole = (words: string) => ({ FINAL_LEVEL_APPROVED: words, REJECT_BY_HOST: words });
  return {
    parts: [{ status: 422 }, ...(status === "F" ? [] : [{ status: 200 }])],
    successMessage: whole(format(sentence, counts)),
    statusMessages: whole(text),
  };
}
