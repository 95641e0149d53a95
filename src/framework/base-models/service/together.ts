import type { Answer, BatchPart, Request } from "@/framework/base-models/request";
import type { Filling } from "./address";
import { sendBatch } from "./batch";
import { forgetReads } from "./sharing";

let gathering: BatchPart[] | null = null;

/** Keeps a write for those with which it belongs together, if any are being gathered. Its answer comes with theirs. */
export function gathered({ type, version, url, data, formData }: Request, values?: Filling): Promise<never> | undefined {
  if (!gathering) return undefined;
  if (formData) throw new Error("A file is sent before the calls that belong together.");
  gathering.push({
    methodType: type as BatchPart["methodType"],
    uri: { value: `/${version ? `${version}/` : ""}${url}`, params: values },
    headers: { "Content-Id": gathering.length + 1, "Content-Type": "application/json" },
    payload: data,
  });
  return new Promise(() => {});
}

type Calls = readonly (Promise<unknown> | undefined | null | false | "")[];
type Parts<Made extends Calls> = { -readonly [At in keyof Made]: Awaited<Exclude<Made[At], false | "">> };

/**
 * Sends the writes of one user's action as one request: they are confirmed, approved and numbered as a whole, and if the bank refuses one of
 * them, none counts. `make` makes the calls at once, by the model's usual functions; what may be missing comes last. `parts` has their answers,
 * once they were carried out.
 */
export function together<const Made extends Calls>(make: () => Made): Promise<Answer<{ parts: Parts<Made> }>> {
  const parts: BatchPart[] = [];
  gathering = parts;
  let calls: Calls;
  try {
    calls = make();
  } finally {
    gathering = null;
  }
  if (parts.length !== calls.filter(Boolean).length) throw new Error("Calls that belong together can't wait for anything.");
  return sendBatch({ url: "batch" }, "TOGETHER", parts).finally(forgetReads) as Promise<unknown> as Promise<Answer<{ parts: Parts<Made> }>>;
}
