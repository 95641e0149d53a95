import { format, withLabel } from "@/base-models/formatters";
import type { BatchResult as Told } from "@/base-models/service/batch-calls";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { countsOf } from "@/framework/elements/api/confirm-screen/outcome-texts";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./invoice-create-details/texts";
import type { Invoices } from "./invoices";

const { confirm } = confirmTexts;

/** The result for one invoice, or for a template, that was sent together with others. */
export type Part = Told<Partial<Invoices> & { referenceNumber?: string }>;

/** The result for one of several invoices, as shown to the user. */
interface InvoiceOutcome {
  status: string;
  reason: string;
  isFailed: boolean;
  /** True if the bank may have carried out the request without confirming it. */
  isUnknown?: boolean;
}

export const outcomeOf = ({ status, reason = nls.none }: Part): InvoiceOutcome => {
  if (status === 202) return { status: nls.initiated, reason: nls.pending, isFailed: false };
  if (status < 300) return { status: nls.success, reason: nls.none, isFailed: false };
  if (status >= 500) return { status: confirm.status.UNKNOWN, reason, isFailed: false, isUnknown: true };
  return { status: nls.failed, reason, isFailed: true };
};

/**
 * Returns the message about several requests: `failure` if the bank has refused some, a note if the outcome of some is unknown, or both.
 * `success` if neither applies.
 */
export function wordsFor(
  parts: readonly Part[],
  transactionName: string,
  { success, failure }: Record<"success" | "failure", string>,
): string {
  const outcomes = parts.map(outcomeOf);
  const unknown = outcomes.some(({ isUnknown }) => isUnknown) && format(confirm.unknownMessage, { txnName: transactionName });
  return [outcomes.some(({ isFailed }) => isFailed) && failure, unknown].filter(Boolean).join(" ") || success;
}

/** True if the bank has refused the request, so that it can be sent again. */
export const isRefused = ({ status }: Part): boolean => status >= 400 && status < 500;

/** Returns the bank's reasons for refusals. If there are several invoices, each reason begins with the invoice's number. */
export const refusalsOf = (parts: readonly Part[], invoices: readonly { invoiceNumber: string }[]): string[] =>
  parts.flatMap((part, at) => {
    if (!isRefused(part)) return [];
    const { reason } = outcomeOf(part);
    return invoices.length > 1 ? withLabel(invoices[at]!.invoiceNumber, reason) : reason;
  });

/** Returns the status for the confirm screen: the number of requests by outcome if these differ, or else a single status. */
export const endOf = (parts: readonly Part[]): Confirmation => ({
  parts,
  statusMessages: ({ status }) =>
    countsOf(parts.map((part) => outcomeOf(part).status)) ?? (status === "REJECT_BY_HOST" ? nls.failed : undefined),
});
