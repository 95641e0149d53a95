import { FailedCall } from "@/framework/base-models/request";
import { nls } from "@/resources/nls/service-base";

/** How a call ended. */
export type Reply = Pick<FailedCall, "status" | "responseJSON" | "getResponseHeader" | "statusText"> & {
  /** Nobody knows whether the call was carried out. */
  unsure?: boolean;
  /** The server gave no reason. */
  silent?: boolean;
};

/** How long a call may take; an upload has more time. */
const patience = 120_000;
const uploadPatience = 900_000;

/** A server that answers so has refused by itself, or only stands in front of the one that was to do it. */
const unsureAnswers = [408, 500, 502, 503, 504];

/** Sends a request and reads its answer, which the browser doesn't keep. It never fails: a lost connection is a way to end, too. */
export async function ask(address: string, request: RequestInit, as: "json" | "text" | "blob" = "json"): Promise<Reply & { ok: boolean }> {
  const { method } = request;
  const connected = navigator.onLine;
  try {
    const signal = AbortSignal.timeout(request.body instanceof FormData ? uploadPatience : patience);
    const answer = await fetch(address, { cache: "no-store", ...request, signal });
    const { status, ok } = answer;
    const reply = { status, statusText: "error", getResponseHeader: (name: string) => answer.headers.get(name) } as const;
    if (ok && as !== "json") return { ...reply, ok, responseJSON: { [as]: await answer[as]() } };
    const record = recordOf(await answer.text());
    if (ok) return { ...reply, ok: !!record, unsure: !record, responseJSON: record ?? inOwnWords("unreadable", method) };
    const explained = record?.message ?? record?.status?.message ?? status === 417;
    if (explained) return { ...reply, ok, responseJSON: record };
    return { ...reply, ok, silent: true, unsure: unsureAnswers.includes(status), responseJSON: inOwnWords("failed", method) };
  } catch (error) {
    const timeout = (error as Error).name === "TimeoutError";
    const responseJSON = inOwnWords(timeout ? "timeout" : "noConnection", method);
    const reply = { status: 0, ok: false, getResponseHeader: () => null, responseJSON } as const;
    return { ...reply, statusText: timeout ? "timeout" : "error", unsure: connected };
  }
}

/** Explains a failure about which the server has said nothing. Whether a write was carried out isn't known then. */
export function inOwnWords(
  kind: Exclude<keyof typeof nls, "unsure" | "sendAgain" | "mayBeDone">,
  method = "GET",
): FailedCall["responseJSON"] {
  const detail = method === "GET" ? nls[kind] : `${nls[kind]} ${nls.unsure}`;
  return { message: { code: detail, detail, type: "ERROR" } };
}

export const failure = ({ status, responseJSON, getResponseHeader, statusText }: Reply): FailedCall =>
  new FailedCall(status, responseJSON, getResponseHeader, statusText);

/** What a call fails with that never left. */
export const notSent = (): FailedCall => new FailedCall(0, undefined, undefined, "abort");

/** An answer's record, empty where the answer is; none where it isn't JSON. */
function recordOf(text: string): FailedCall["responseJSON"] {
  if (!text.trim()) return {};
  try {
    const content = JSON.parse(text);
    return typeof content === "object" ? (content ?? {}) : undefined;
  } catch {
    return undefined;
  }
}
