import { format, joinTexts, withLabel } from "@/base-models/formatters";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import type { Transaction } from "@/records/transactions";
import { isAhead } from "./ahead";
import { nls } from "./transaction-journey.texts";

const texts = nls.transactionJourney;

/**
 * Says how much of what is in a request the bank has carried out and refused, and whether more is to come, e.g. "Processed: 1, Execution Pending".
 * Undefined if one word says it: all has ended alike, or nothing has been carried out yet.
 */
export function partsText(
  transaction: Pick<Transaction, "approvalDetails" | "processingDetails"> & Partial<Transaction>,
): string | undefined {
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

/** What a confirm screen tells where the bank has refused something of what is in a request. The sentence names both counts. */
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
