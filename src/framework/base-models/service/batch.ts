import { characterEncoding } from "@/framework/base-models/character-encoding";
import type { Answer, BatchAnswer, BatchPart, Request } from "@/framework/base-models/request";
import { fill } from "./address";
import { send } from "./send";

/** Sends several calls in one, in which each is written out with its own headers and token. */
export async function sendBatch<T>(request: Request, type: string | undefined, parts: BatchPart[]): Promise<Answer<BatchAnswer<T>>> {
  const boundary = `--QUMAbatch${Math.random().toString(36).slice(2, 12).padEnd(10, "0")}`;
  const headers = { boundary, ...(type && { "X-BATCH_TYPE": type }) };
  /** What it comes to, without the tokens, which are new at each try. */
  const data = parts
    .map(({ methodType, uri, payload = "" }) => `${methodType} ${fill(uri.value, uri.params)} ${payload.trim()}`)
    .join("\n");
  const own = { ...request, url: "batch", type: "POST", contentType: "multipart/mixed", headers, data };
  const body = (tokens: string[]) => [...parts.flatMap((part, at) => linesOf(part, boundary, tokens[at])), `--${boundary}--`].join("\r\n");
  const deeds = parts.filter(({ methodType }) => methodType !== "GET").map(({ methodType, uri }) => `${methodType} ${uri.value}`);
  const answer = (await send(own, undefined, { count: parts.length, deeds, body })) as Answer<BatchAnswer<T>>;
  for (const part of answer.batchDetailResponseDTOList) part.responseObj = contentOf(part.responseText);
  return answer;
}

function linesOf({ methodType, uri, headers = {}, payload }: BatchPart, boundary: string, token: string | undefined): string[] {
  const all = Object.entries({ "x-nonce": token, ...headers }).filter(([, value]) => value != null);
  const content = payload?.trim();
  return [
    `--${boundary}`,
    ...all.map(([name, value]) => `${name}: ${value}`.replace(/[\r\n]+/g, " ")),
    "",
    `${methodType} ${fill(uri.value, uri.params)} HTTP/1.1`,
    ...(content ? ["", content] : []),
  ];
}

/** A part may answer with text that isn't JSON; its status still tells how it went. */
function contentOf<T>(text: string): T {
  try {
    return characterEncoding(JSON.parse(text));
  } catch {
    return {} as T;
  }
}
