import { format } from "@/framework/base-models/formatters";
import type { Answer, BatchPart, ServerMessage } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { Invoice } from "@/records/supply-chain";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./invoice-create-details/texts";

const { confirm } = confirmTexts;

interface Answered {
  jsonNode?: { message?: string; invoiceList?: Invoice[] };
  message?: ServerMessage;
  referenceNumber?: string;
}

export interface Part {
  status: number;
  responseObj: Answered;
}

/** What has become of one invoice among several. */
export interface InvoiceOutcome {
  status: string;
  reason: string;
  isFailed: boolean;
  /** The bank may have done it. */
  isUnknown?: boolean;
}

export const outcomeOf = ({ status, responseObj: { jsonNode, message } }: Part): InvoiceOutcome => {
  if (status === 202) return { status: nls.initiated, reason: nls.pending, isFailed: false };
  if (status < 300) return { status: nls.success, reason: nls.none, isFailed: false };
  if (status >= 500) return { status: confirm.status.UNKNOWN, reason: message?.detail ?? nls.none, isFailed: false, isUnknown: true };
  const reason = jsonNode ? jsonNode.message : (message?.validationError?.[0]?.errorMessage ?? message?.detail);
  return { status: nls.failed, reason: reason ?? nls.none, isFailed: true };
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

const done = { status: 200, responseText: JSON.stringify({ status: { result: "SUCCESSFUL" } }) };

/**
 * Sends several requests at once. Each has an outcome of its own, in their order; only a failure of the whole is told at once. `isDone` asks the
 * bank about one that may have been carried out, now or before; `inDoubt` is said where it doesn't tell.
 */
export async function sendAll(
  parts: readonly Pick<BatchPart, "methodType" | "uri" | "payload">[],
  isDone: (at: number) => Promise<boolean> = async () => false,
  inDoubt?: string,
): Promise<Part[]> {
  const batchDetailRequestList = parts.map((part, at) => ({
    ...part,
    headers: { "Content-Id": at + 1, "Content-Type": "application/json" },
  }));
  const lookUp = async () => {
    const known = await Promise.all(parts.map((_, at) => isDone(at)));
    return known.includes(true)
      ? { batchDetailResponseDTOList: known.map((one) => (one ? done : { status: 502, responseText: "" })) }
      : undefined;
  };
  const answer = await baseService.batch<Answered>({ url: "batch", tellsParts: true, lookUp, inDoubt }, {}, { batchDetailRequestList });
  return Promise.all(
    answer.batchDetailResponseDTOList.map(async (part, at) =>
      part.status >= 400 && (await unlessFailed(() => isDone(at))) ? { ...done, responseObj: {} } : part,
    ),
  );
}

/** How the confirm screen takes them together: as not known if one is, and as refused only if all were. */
export function answerOf(parts: readonly Part[]): Answer {
  const taken = parts.find(({ status }) => status >= 500) ?? parts.find(({ status }) => status < 400);
  const answer = { status: { result: taken ? "SUCCESSFUL" : "FAILED" } };
  return { ...answer, getResponseStatus: () => taken?.status ?? parts[0]!.status, getResponseHeader: () => null };
}
