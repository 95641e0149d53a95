import { withLabel } from "@/base-models/formatters";
import { type Answer, FailedCall, type Request } from "@/base-models/request";
import { askersNow } from "./askers";
import { sendBatch } from "./batch";
import { type Gathered, gather } from "./gathering";
import { outcomeOfReply } from "./outcome";
import { clearReadCache } from "./sharing";

/** What became of one of several calls. */
export interface BatchResult<T = unknown> {
  /** Below 400 where it was carried out or waits for approval, from 500 on where nobody knows. */
  status: number;
  /** What the call's function has made of its answer; nothing where it failed. */
  answer?: T;
  /** Why it failed, in the bank's words. */
  reason?: string;
}

interface Options extends Pick<Request, "showsResults" | "showMessage" | "selfLoader" | "askers"> {
  /** What each call is about: the bank's reason alone doesn't say which of them it has refused. */
  names?: readonly string[];
}

/**
 * Sends several calls as one: `batchCalls(() => cards.map(block))`, by the model's usual functions. The bank takes each for itself, and what it
 * refuses undoes none of the others. `parts` tells what became of them, in their order. Where all have failed, so has the whole, unless the
 * screen tells of each. Those of another version go out once the first are answered.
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

/** Reads several records in one call. It fails where one of them does. */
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

/** What the bank tells of a call that it has carried out though no answer said so, now or before. */
async function carriedOut({ findOutcome }: Gathered): Promise<object | undefined> {
  const record = await findOutcome?.().catch(() => undefined);
  return record && outcomeOfReply(200, record) === "made" ? record : undefined;
}

/** In the place of an answer that was lost as a whole; nothing where the bank knows of none of them. */
async function lookUpAll(calls: readonly Gathered[]): Promise<object | undefined> {
  const records = await Promise.all(calls.map(carriedOut));
  return records.some(Boolean)
    ? { batchDetailResponseDTOList: records.map((one) => ({ status: one ? 200 : 502, responseText: one ? JSON.stringify(one) : "" })) }
    : undefined;
}

const reasonOf = ({ serverMessage: { validationError, detail } }: FailedCall) => validationError?.[0]?.errorMessage ?? detail;

/** All parts as one answer. The bank has taken the whole where it took a part; whether it was done isn't known while that isn't known of all. */
export function answerOf<T>(parts: BatchResult<T>[]): Answer<{ parts: BatchResult<T>[] }> {
  const codes = parts.map(({ status }) => status);
  const worst = codes.find((code) => code >= 500) ?? codes.find((code) => code === 202);
  const status = worst ?? codes.find((code) => code < 400) ?? codes[0] ?? 200;
  return { parts, getResponseStatus: () => status, getResponseHeader: () => null };
}
