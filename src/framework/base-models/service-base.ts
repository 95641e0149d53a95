/*
 * Sends requests to the server and turns each reply into one object with the data, the status and
 * the headers. The methods made by `by` differ only in their HTTP method and share `send`.
 */
import { type Answer, type BatchAnswer, type BatchPart, FailedCall, type Request, type Values } from "./request";

async function send(method: string, request: Request, values: Record<string, unknown> = {}): Promise<Answer> {
  // Encoding keeps a value within its part of the path: "A/1" becomes "A%2F1". A missing value
  // leaves that part empty.
  const url = request.url.replace(/\{(\w+)\}/g, (_, name) => encodeURIComponent(String(values[name] ?? "")));
  const answer = await fetch(`/pern/${request.version ?? "v1"}/${url}`, { method, body: request.data });
  // An empty body or one that isn't JSON gives undefined, so the status still decides what
  // happens.
  const body = await answer.json().catch(() => undefined);
  // `fetch` doesn't reject on an error status, so it is turned into a failure here.
  if (!answer.ok) throw new FailedCall(answer.status, body);
  return Object.assign(body ?? {}, {
    getResponseStatus: () => answer.status,
    getResponseHeader: (name: string) => answer.headers.get(name),
  });
}

type Call = <T extends object, Url extends string = string>(request: Request<Url>, ...values: Values<Url>) => Promise<Answer<T>>;
const by = (method: string): Call =>
  ((request: Request, values: object) => send(method, request, values as Record<string, unknown>)) as Call;

/** The one road to the bank's server. A model names what a call answers by its own return type, not by a type argument. */
export const baseService = {
  fetch: by("GET"),
  add: by("POST"),
  patch: by("PATCH"),
  update: by("PUT"),
  remove: by("DELETE"),
  fetchWidget: by("GET"),
  uploadFile: by("POST"),
  async batch<T>(
    _request: Pick<Request, "url" | "version" | "apiType">,
    _options: { type?: string },
    _batch: { batchDetailRequestList: BatchPart[] },
  ): Promise<Answer<BatchAnswer<T>>> {
    throw new Error("not built yet");
  },
};
