import type { Answer, BatchPart, ServerMessage } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Invoice } from "@/records/supply-chain";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./invoice-create-details/texts";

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
export interface Outcome {
  status: string;
  reason: string;
  isFailed: boolean;
}

export const outcomeOf = ({ status, responseObj: { jsonNode, message } }: Part): Outcome => {
  if (status === 202) return { status: nls.initiated, reason: nls.pending, isFailed: false };
  if (status < 300) return { status: nls.success, reason: nls.none, isFailed: false };
  const reason = jsonNode ? jsonNode.message : (message?.validationError?.[0]?.errorMessage ?? message?.detail);
  // Who fails half-way may have done it.
  return { status: status >= 500 ? confirmTexts.confirm.status.UNKNOWN : nls.failed, reason: reason ?? nls.none, isFailed: true };
};

/** Whether the bank has taken nothing of it, so that it can be sent again. */
export const isRefused = ({ status }: Part): boolean => status >= 400 && status < 500;

/** Sends several requests at once. Each has an outcome of its own, in their order; only a failure of the whole is told at once. */
export async function sendAll(parts: readonly Pick<BatchPart, "methodType" | "uri" | "payload">[]): Promise<Part[]> {
  const batchDetailRequestList = parts.map((part, at) => ({
    ...part,
    headers: { "Content-Id": at + 1, "Content-Type": "application/json" },
  }));
  const answer = await baseService.batch<Answered>({ url: "batch", tellsParts: true }, {}, { batchDetailRequestList });
  return answer.batchDetailResponseDTOList;
}

/** How the confirm screen takes them together: as refused only if all were. */
export function answerOf(parts: readonly Part[]): Answer {
  const taken = parts.find(({ status }) => status < 400);
  const answer = { status: { result: taken ? "SUCCESSFUL" : "FAILED" } };
  return { ...answer, getResponseStatus: () => taken?.status ?? parts[0]!.status, getResponseHeader: () => null };
}
