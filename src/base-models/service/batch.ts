import { characterEncoding } from "@/base-models/character-encoding";
import type { Answer, BatchAnswer, BatchPart, FailedCall, Request } from "@/base-models/request";
import { addressOfRequest, fillAddress } from "./address";
import { failureStatus, type Outcome, outcomeOfReply } from "./outcome";
import { writeKeyOf } from "./repeat";
import { inOwnWords, readContent, reasonInForm, unwrapped } from "./reply";
import { sendRequest } from "./send";
import { state } from "./state";

/** Sends several calls in one request. Each is written out with its own headers and token. */
export async function sendBatch<T>(request: Request, type: string | undefined, parts: BatchPart[]): Promise<Answer<BatchAnswer<T>>> {
  const boundary = `--QUMAbatch${Math.random().toString(36).slice(2, 12).padEnd(10, "0")}`;
  const headers = { boundary, ...(type && { "X-BATCH_TYPE": type }) };
  /** The calls without their tokens, which are new at each try. */
  const data = parts
    .map(({ methodType, uri, payload = "" }) => `${methodType} ${fillAddress(uri.value, uri.params)} ${payload.trim()}`)
    .join("\n");
  const own = { ...request, url: "batch", type: "POST", contentType: "multipart/mixed" as const, headers, data };
  const body = (tokens: string[]) => [...parts.flatMap((part, at) => linesOf(part, boundary, tokens[at])), `--${boundary}--`].join("\r\n");
  const deeds = parts.map(({ methodType, uri, dedupeKey }) => writeKeyOf({ type: methodType, url: uri.value, dedupeKey }, uri.params));
  const writes = parts.filter(({ methodType }) => methodType !== "GET");
  const changed = writes.map(({ uri, version = request.version }) =>
    addressOfRequest({ ...request, version, url: uri.value.slice(1) }, uri.params),
  );
  const read = (answer: object = {}) => readParts(answer as BatchAnswer<Told>, parts);
  return (await sendRequest(own, undefined, { count: parts.length, deeds, changed, body, read })) as Answer<BatchAnswer<T>>;
}

/** Returns the responses in the order of the parts. A bank that uses another order says with each response which part it belongs to. */
function inOrder({ batchDetailResponseDTOList: told = [] }: BatchAnswer<Told>, parts: readonly BatchPart[]) {
  const ids = parts.map(({ headers }) => `${headers?.["Content-Id"]}`);
  const places = told.map((one) => ids.indexOf(`${one?.sequenceId}`));
  const isTold = !places.includes(-1) && new Set(places).size === places.length;
  return isTold ? parts.map((_, at) => told[places.indexOf(at)]) : told;
}

/**
 * Reads the outcome of each part, and completes its status, record and message. The outcome is unknown if the response lacks the part or
 * can't be read.
 */
function readParts(answer: BatchAnswer<Told>, parts: readonly BatchPart[]): Outcome[] {
  const told = inOrder(answer, parts);
  const answers = parts.map((_, at) => told[at] ?? { status: 502, header: {}, responseText: "", responseObj: {} as Told });
  answer.batchDetailResponseDTOList = answers;
  const outcomes = parts.map(({ methodType }, at) => {
    const part = answers[at]!;
    const record = contentOf(part.responseText);
    const outcome = record ? outcomeOfReply(part.status, record, methodType === "GET") : "unknown";
    part.responseObj = reasonInForm(characterEncoding(unwrapped(record ?? {})));
    if (outcome === "made") return "made";
    part.status = failureStatus(part.status || 200, outcome); // some banks send no status if a part never ran
    part.responseObj.message ??= part.responseObj.status?.message ?? inOwnWords(outcome === "refused" ? "refused" : "unclear").message;
    return outcome;
  });
  if (outcomes.some((outcome) => outcome !== "made"))
    answer.message ??= { relatedMessage: answers.flatMap(({ status, responseObj }) => (status < 400 ? [] : responseObj.message!)) };
  return outcomes;
}

type Told = NonNullable<FailedCall["responseJSON"]>;

function linesOf({ methodType, uri, headers = {}, payload }: BatchPart, boundary: string, token: string | undefined): string[] {
  const reviewed = methodType === "GET" ? state.reviewed : "";
  const all = Object.entries({ "x-nonce": token, "X-Reviewed-Transaction": reviewed || null, ...headers }).filter(
    ([, value]) => value != null && value !== "",
  );
  const content = payload?.trim();
  return [
    `--${boundary}`,
    ...all.map(([name, value]) => `${name}: ${value}`.replace(/[\r\n]+/g, " ")),
    "",
    `${methodType} ${fillAddress(uri.value, uri.params)} HTTP/1.1`,
    ...(content ? ["", content] : []),
  ];
}

/** Parses the response to a part. Undefined if it isn't JSON. */
function contentOf(text: string): Told | undefined {
  try {
    return readContent(text || "{}") ?? {};
  } catch {
    return undefined;
  }
}
