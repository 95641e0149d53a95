import { format } from "@/base-models/formatters";
import { FailedCall, type Request, type ServerMessage } from "@/base-models/request";
import { nls } from "@/resources/nls/service-base";
import { plainText } from "../plain-text";
import { endOfCall, failAtEnd, waitIfLeaving } from "./leaving";
import { failureStatus, type Outcome, outcomeOfReply } from "./outcome";

interface Explained {
  message: ServerMessage;
}

/** The result of a call: a response, or the reason why there is none. */
export type Reply = Pick<FailedCall, "status" | "responseJSON" | "getResponseHeader" | "statusText"> & {
  outcome: Outcome;
  /** True if the server gave no reason. */
  silent?: boolean;
  /** True if the requested record doesn't exist, and the request allows that. */
  lacks?: boolean;
};

/** How long a call may take, in ms. Uploads have more time. */
export const patience = 120_000;
const uploadPatience = 900_000;

const resultIn = (record: unknown, name: string | true): unknown => {
  const said = (record ?? {}) as Record<string, unknown> & { status?: { result?: string } };
  return name === true ? said.status?.result : name.split(".").reduce((at: unknown, part) => (at as Record<string, unknown>)?.[part], said);
};

/**
 * Sends a request and reads its response, which the browser doesn't cache by default. It never fails: a lost connection is also returned as
 * a result.
 */
export async function askBank(
  address: string,
  request: RequestInit,
  {
    dataType: as = "json",
    optional,
    readOnly = request.method === "GET",
    repeatable = readOnly || ["PUT", "DELETE"].includes(`${request.method}`),
    saysResult,
    refusedText,
  }: Pick<Request, "dataType" | "optional" | "readOnly" | "repeatable" | "saysResult" | "refusedText"> = {},
): Promise<Reply & { ok: boolean }> {
  const connected = navigator.onLine;
  const changed = request.body instanceof FormData && (await changedFile(request.body));
  if (changed) {
    const responseJSON = { message: ownReason(format(nls.fileChanged, { file: changed.name })) };
    return { status: 0, ok: false, getResponseHeader: () => null, statusText: "error", outcome: "refused", responseJSON };
  }
  try {
    const signal = endOfCall(request.body instanceof FormData ? uploadPatience : patience);
    const answer = await Promise.race([fetch(address, { cache: "no-store", ...request, signal }), failAtEnd(signal)]);
    const { status, ok } = answer;
    const reply = { status, statusText: "error", getResponseHeader: (name: string) => answer.headers.get(name) } as const;
    if (status === optional) return { ...reply, ok: true, outcome: "made", lacks: true, responseJSON: {} };
    if (ok && as === "blob") return { ...reply, ok, outcome: "made", responseJSON: { blob: await answer.blob() } as object };
    const text = await answer.text();
    const record = recordOf(text);
    if (ok && as === "text" && isWanted(text, record)) return { ...reply, ok, outcome: "made", responseJSON: { text } as object };
    // A server that has carried out a call, or was asked something, returns at least an empty record.
    const isSilent = !text.trim() || (saysResult && status !== 202 && !resultIn(record, saysResult));
    const outcome = ok && (!record || isSilent) ? "unknown" : outcomeOfReply(status, record, readOnly);
    const lacks = optional && ok && !!record && bringsNothing(record, outcome);
    if (lacks || (ok && record && outcome === "made")) return { ...reply, ok, outcome: "made", lacks, responseJSON: unwrapped(record) };
    // "Please try again later" could make the user pay twice.
    const failure = status === 412 ? "changed" : outcome === "unknown" && !repeatable ? "unclear" : "failed";
    const reason = !ok ? failure : outcome === "refused" ? "refused" : record && !readOnly ? "unclear" : "unreadable";
    return { ...reply, ok: false, outcome, ...explained(status, record, reason, outcome === "refused" ? refusedText : undefined) };
  } catch (error) {
    await waitIfLeaving();
    const timeout = (error as Error).name === "TimeoutError";
    const reply = { status: 0, ok: false, getResponseHeader: () => null } as const;
    const responseJSON = inOwnWords(timeout ? "timeout" : "noConnection");
    return { ...reply, responseJSON, statusText: timeout ? "timeout" : "error", outcome: connected ? "unknown" : "refused" };
  }
}

/**
 * Returns a file of the form that was changed after it was chosen, if any. The browser can't read such a file, and wouldn't send the form.
 */
async function changedFile(form: FormData): Promise<File | undefined> {
  for (const part of form.values()) {
    if (typeof part === "string") continue;
    const first = part.slice(0, 1).arrayBuffer();
    if (!(await first.then(() => true).catch(() => false))) return part;
  }
  return undefined;
}

/**
 * Asks the bank for the outcome of a call that was refused or whose response was lost. Returns that outcome if it's known, else the
 * original result.
 */
export async function lookedUp(lost: Reply & { ok: boolean }, lookUp: Request["findOutcome"]): Promise<Reply & { ok: boolean }> {
  // These statuses ask for something or end the session. They say nothing about the write itself.
  const record = [401, 403, 409, 417, 419, 420].includes(lost.status) ? undefined : await lookUp?.().catch(() => undefined);
  const outcome = record && outcomeOfReply(200, record);
  if (!outcome || (lost.outcome === "refused" && outcome !== "made")) return lost;
  return {
    ...lost,
    status: 200,
    ok: outcome === "made",
    outcome,
    responseJSON: outcome === "made" ? record : { ...inOwnWords("refused"), ...record },
  };
}

/** True if a message has a text for the user. Some have only a code. */
const says = ({ detail, errorMessage, validationError, relatedMessage }: ServerMessage = {}): boolean =>
  !!(detail || errorMessage || validationError?.length || relatedMessage?.length);

/** Returns what the user is told about a failure: the bank's reason or, if there is none, the text of the screen or our own. */
export function explained(
  status: number,
  record: FailedCall["responseJSON"],
  otherwise: Parameters<typeof inOwnWords>[0],
  words = nls[otherwise],
): Pick<Reply, "responseJSON" | "silent"> {
  const said = record && reasonInForm(record);
  if (status === 417 || says(said?.message) || says(said?.status?.message)) return { responseJSON: said };
  return { responseJSON: { ...said, message: { ...ownReason(words), ...said?.message } }, silent: true };
}

/** The form in which the host for identities gives reasons, and that of the hosts that carry out transactions. */
interface HostsWords {
  transactionAction?: { transactionDTO?: { errors?: { errorMessage?: string }[] } };
  reKYCUpdateResponse?: { status?: { extendedReply?: { messagesArray?: (string | ServerMessage)[] } } };
}

/**
 * Converts the bank's reason to its usual form. Some banks send only a text, and one of their hosts sends several. If a host refuses a
 * transaction, the reason may be only in the transaction's record.
 */
export function reasonInForm(record: NonNullable<FailedCall["responseJSON"]> & HostsWords): typeof record {
  const { message, status, reKYCUpdateResponse, transactionAction } = record;
  const several = reKYCUpdateResponse?.status?.extendedReply?.messagesArray ?? [];
  const texts = several.flatMap((one) => (typeof one === "string" ? one : (one.detail ?? one.errorMessage ?? [])));
  const [error] = says(message) || says(status?.message) ? [] : (transactionAction?.transactionDTO?.errors ?? []);
  const detail = typeof message === "string" ? message : texts.join(" ") || plainText(error?.errorMessage);
  return detail ? { ...record, message: { detail, type: "ERROR" } } : record;
}

/** Returns our own message for a failure that the server hasn't explained. */
export const inOwnWords = (
  kind: "noConnection" | "timeout" | "unreadable" | "unclear" | "failed" | "refused" | "underWay" | "changed" | "changedShown",
): Explained => ({
  message: ownReason(nls[kind]),
});
const ownReason = (detail: string): ServerMessage => ({ code: detail, detail, type: "ERROR" });

export const asFailedCall = ({ status, responseJSON, getResponseHeader, statusText, outcome }: Reply): FailedCall =>
  new FailedCall(failureStatus(status, outcome), responseJSON, getResponseHeader, statusText, outcome === "unknown");

/** The error of a call that was never sent. */
export const notSent = (): FailedCall => new FailedCall(0, undefined, undefined, "abort");

/** Removes the extra record in which the extended services wrap their responses. */
export function unwrapped(answer: object & { jsonNode?: object }): object {
  const { jsonNode, ...rest } = answer;
  return jsonNode ? { ...rest, ...jsonNode } : answer;
}

/** True if a response to a request for text isn't a gateway's page or error report. */
const isWanted = (text: string, record?: object): boolean =>
  record ? !Object.keys(record).length || outcomeOfReply(200, record, true) === "made" : !/^\s*</.test(text);

/** True if a response contains nothing. Some banks say so in a message, `{ status: { message } }`, which doesn't report a failure. */
const bringsNothing = (record: { status?: unknown }, outcome: Outcome): boolean => {
  const { status = {}, ...rest } = record;
  const words = typeof status === "object" && status !== null && Object.keys(status).every((name) => name === "message");
  return outcome === "unknown" && words && !Object.keys(rest).length;
};

/**
 * Parses a response without its empty values. Some banks omit these. Others send null, an empty text or an identifier without a value.
 * Entries of lists are kept.
 */
export function readContent(text: string): unknown {
  if (!/null|""/.test(text)) return JSON.parse(text);
  const identifiers = new Set();
  return JSON.parse(text, function (this: unknown, name, value) {
    const isEmpty = value === null || value === "" || (identifiers.has(value) && !Object.keys(value).length);
    if (!name || !isEmpty || Array.isArray(this)) return value;
    if (name === "value") identifiers.add(this);
    return undefined;
  });
}

/** Parses a response. Returns an empty record if the response is empty, and undefined if it isn't a JSON record. */
function recordOf(text: string): FailedCall["responseJSON"] {
  if (!text.trim()) return {};
  try {
    const content = readContent(text);
    return typeof content === "object" ? (content ?? {}) : undefined;
  } catch {
    return undefined;
  }
}
