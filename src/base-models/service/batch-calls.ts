import { withLabel } from "@/base-models/formatters";
import { type Answer, FailedCall, type Request } from "@/base-models/request";
import { askersNow } from "./askers";
import { sendBatch } from "./batch";
import { type Gathered, gather } from "./gathering";
import { outcomeOfReply } from "./outcome";
import { clearReadCache } from "./sharing";

/** The outcome of one of several calls. */
export interface BatchResult<T = unknown> {
  /** Below 400 if the call was carried out or awaits approval, 500 or above if its outcome is unknown. */
  status: number;
  /** The return value of the call's function. Undefined if it failed. */
  answer?: T;
  /** Why it failed, in the bank's words. */
  reason?: string;
}

interface Options extends Pick<Request, "showsResults" | "showMessage" | "selfLoader" | "askers"> {
  /** A name for each call. It's shown with the bank's reason, which doesn't say which call was refused. */
  names?: readonly string[];
}

/**
 * Sends several calls in one request: `batchCalls(() => cards.map(block))`. They are made by the model's usual functions. The bank carries
 * them out one by one, and a refused one doesn't undo the others. `parts` has their outcomes, in the same order. If all fail, so does this
 * function, unless the screen shows the results itself. Calls to another version are sent once the first ones are answered.
 */
export async function batchCalls<T>(
  make: () => readonly Promise<T>[],
  { names = [], ...options }: Options = {},
): Promise<Answer<{ parts: BatchResult<Awaited<T>>[] }>> {
  const { calls, all } = gather(make);
  if (all.length !== calls.length) throw new Error("Calls that go out together can't wait for anything.");
  const settled = Promise.allSettled(calls);
  for (const version of new Set(all.map((one) => one.version))) {
    const own = all.filter((one) => one.version === version);
    await sendAll(own, { ...options, url: "batch", version }).catch((failed: FailedCall) => {
      if (own[0] === all[0]) throw failed;
      for (const one of own) {
        one.status = failed.mayBeDone ? 502 : failed.status || 400;
        one.reject(failed);
      }
    });
  }
  const ends = await settled;
  const [first] = ends;
  if (first?.status === "rejected" && !options.showsResults && ends.every(({ status }) => status === "rejected")) throw first.reason;
  const parts = ends.map((call, at): BatchResult<Awaited<T>> => {
    const { status } = all[at]!;
    if (call.status === "fulfilled") return { status, answer: call.value };
    const reason = call.reason instanceof FailedCall && reasonOf(call.reason);
    if (reason !== false) return { status, reason: reason && withLabel(names[at], reason) };
    throw call.reason;
  });
  return answerOf(parts);
}

/** Reads several records in one request. Fails if one of them can't be read. */
export async function batchReads<T>(make: () => readonly Promise<T>[]): Promise<T[]> {
  let reads: readonly Promise<T>[] = [];
  await batchCalls(() => (reads = make()), { askers: askersNow() });
  return Promise.all(reads);
}

async function sendAll(calls: readonly Gathered[], options: Request): Promise<void> {
  const parts = calls.map(({ part }) => part);
  const request = {
    ...options,
    unknownText: calls.find(({ unknownText }) => unknownText)?.unknownText,
    findOutcome: () => lookUpAll(calls),
  };
  const { batchDetailResponseDTOList } = await sendBatch<object>(request, undefined, parts).finally(clearReadCache);
  await Promise.all(
    batchDetailResponseDTOList.map(async ({ status, header, responseObj }, at) => {
      const call = calls[at]!;
      const getResponseHeader = (name: string) => header?.[name] ?? null;
      const done = status >= 400 && (await carriedOut(call));
      call.status = done ? 200 : status;
      if (call.status >= 400) call.reject(new FailedCall(status, responseObj, getResponseHeader));
      else call.resolve(Object.assign(done || responseObj, { getResponseStatus: () => call.status, getResponseHeader }));
    }),
  );
}

/**
 * Asks the bank whether a call was carried out although its response doesn't say so, now or at an earlier try. Returns the record that
 * confirms it, if any.
 */
async function carriedOut({ findOutcome }: Gathered): Promise<object | undefined> {
  const record = await findOutcome?.().catch(() => undefined);
  return record && outcomeOfReply(200, record) === "made" ? record : undefined;
}

/** Replaces the lost response to a whole batch by what the bank knows of its calls. Undefined if it knows of none. */
async function lookUpAll(calls: readonly Gathered[]): Promise<object | undefined> {
  const records = await Promise.all(calls.map(carriedOut));
  return records.some(Boolean)
    ? { batchDetailResponseDTOList: records.map((one) => ({ status: one ? 200 : 502, responseText: one ? JSON.stringify(one) : "" })) }
    : undefined;
}

const reasonOf = ({ serverMessage: { validationError, detail } }: FailedCall) => validationError?.[0]?.errorMessage ?? detail;

/**
 * Combines all parts into one response. Its status is that of a part with an unknown outcome, else of one that awaits approval, else of one
 * that was carried out.
 */
export function answerOf<T>(parts: BatchResult<T>[]): Answer<{ parts: BatchResult<T>[] }> {
  const codes = parts.map(({ status }) => status);
  const worst = codes.find((code) => code >= 500) ?? codes.find((code) => code === 202);
  const status = worst ?? codes.find((code) => code < 400) ?? codes[0] ?? 200;
  return { parts, getResponseStatus: () => status, getResponseHeader: () => null };
}
