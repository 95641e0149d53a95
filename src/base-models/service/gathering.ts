import type { Answer, BatchPart, FailedCall, Request } from "@/base-models/request";
import type { AddressValues } from "./address";

/** A call that waits to be sent in a batch. Its status is set once the batch is answered. */
export interface Gathered extends Pick<Request, "findOutcome" | "unknownText"> {
  part: BatchPart;
  /** The version of the batch. */
  version: Request["version"];
  status: number;
  resolve: (answer: Answer) => void;
  reject: (failed: FailedCall) => void;
}

let gathering: Gathered[] | null = null;

/** The extended services accept no batches. Their calls go into a batch of the default version. */
const extended = "ext/v1";

/** Adds a call to the batch that is being collected, and returns its part of the response. Undefined if no batch is being collected. */
export function gathered(
  { type = "GET", version, url, data, formData, headers, dedupeKey, findOutcome, unknownText }: Request,
  values?: AddressValues,
): Promise<never> | undefined {
  const all = gathering;
  if (!all) return undefined;
  if (formData) throw new Error("A file is sent before the calls that go out together.");
  const part = {
    methodType: type as BatchPart["methodType"],
    version,
    uri: { value: `/${url.replace(/^\//, "")}`, params: values },
    headers: { "Content-Id": all.length + 1, "Content-Type": "application/json", ...headers },
    payload: data,
    dedupeKey,
  };
  return new Promise<Answer>((resolve, reject) =>
    all.push({ part, version: version === extended ? undefined : version, status: 0, findOutcome, unknownText, resolve, reject }),
  ) as Promise<unknown> as Promise<never>;
}

/** Collects the calls that `make` starts, instead of sending them. */
export function gather<Calls>(make: () => Calls): { calls: Calls; all: readonly Gathered[] } {
  const all: Gathered[] = [];
  gathering = all;
  try {
    return { calls: make(), all };
  } finally {
    gathering = null;
  }
}
