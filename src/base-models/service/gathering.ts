import type { Answer, BatchPart, FailedCall, Request } from "@/base-models/request";
import type { AddressValues } from "./address";

/** A call that waits for those with which it goes out, and then knows its status. */
export interface Gathered extends Pick<Request, "findOutcome" | "unknownText"> {
  part: BatchPart;
  /** That of the batch. */
  version: Request["version"];
  status: number;
  resolve: (answer: Answer) => void;
  reject: (failed: FailedCall) => void;
}

let gathering: Gathered[] | null = null;

/** These services have no batch: the bank's own takes their calls. */
const extended = "ext/v1";

/** Keeps a call for those with which it goes out, if any are being gathered. It is answered by its part of their answer. */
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
    about: dedupeKey,
  };
  return new Promise<Answer>((resolve, reject) =>
    all.push({ part, version: version === extended ? undefined : version, status: 0, findOutcome, unknownText, resolve, reject }),
  ) as Promise<unknown> as Promise<never>;
}

/** Makes calls that don't leave by themselves. */
export function gather<Calls>(make: () => Calls): { calls: Calls; all: readonly Gathered[] } {
  const all: Gathered[] = [];
  gathering = all;
  try {
    return { calls: make(), all };
  } finally {
    gathering = null;
  }
}
