import { format, withLabel } from "@/base-models/formatters";
import type { BatchResult as Told } from "@/base-models/service/batch-calls";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { countsOf } from "@/framework/elements/api/confirm-screen/outcome-texts";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./invoice-create-details/texts";
import type { Invoices } from "./invoices";

const { confirm } = confirmTexts;

/** What the bank has said of one invoice, or of a template, among several. */
export type Part = Told<Partial<Invoices> & { referenceNumber?: string }>;

/** What has become of one invoice among several. */
interface InvoiceOutcome {
  status: string;
  reason: string;
  isFailed: boolean;
  /** The bank may have done it. */
  isUnknown?: boolean;
}

export const outcomeOf = ({ status, reason = nls.none }: Part): InvoiceOutcome => {
  if (status === 202) return { status: nls.initiated, reason: nls.pending, isFailed: false };
  if (status < 300) return { status: nls.success, reason: nls.none, isFailed: false };
  if (status >= 500) return { status: confirm.status.UNKNOWN, reason, isFailed: false, isUnknown: true };
  return { status: nls.failed, reason, isFailed: true };
};

/** What is said of all together: `failure` where the bank has refused some. */
export function wordsFor(
  parts: readonly Part[],
  transactionName: string,
  { success, failure }: Record<"success" | "failure", string>,
): string {
  const outcomes = parts.map(outcomeOf);
  const unknown = outcomes.some(({ isUnknown }) => isUnknown) && format(confirm.unknownMessage, { txnName: transactionName });
  return [outcomes.some(({ isFailed }) => isFailed) && failure, unknown].filter(Boolean).join(" ") || success;
}

/** Whether the bank has taken nothing of it, so that it can be sent again. */
export const isRefused = ({ status }: Part): boolean => status >= 400 && status < 500;

/** Why the bank has refused some, by the invoice where there are several. */
export const refusalsOf = (parts: readonly Part[], invoices: readonly { invoiceNumber: string }[]): string[] =>
  parts.flatMap((part, at) => {
    if (!isRefused(part)) return [];
    const { reason } = outcomeOf(part);
    return invoices.length > 1 ? withLabel(invoices[at]!.invoiceNumber, reason) : reason;
  });

/** How the confirm screen calls the end of all together. */
export const endOf = (parts: readonly Part[]): Confirmation => ({
  parts,
  statusMessages: ({ status }) =>
    countsOf(parts.map((part) => outcomeOf(part).status)) ?? (status === "REJECT_BY_HOST" ? nls.failed : undefined),
});
