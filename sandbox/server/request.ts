import type { HonoRequest } from "hono";
import type { Directory } from "./directory";

/** The resource that an address means, from its version on, with the pairs of its query and of path parts such as ";module=RD". */
export function resourceOf(address: string, directory: Directory): { address: string; path: string; query: URLSearchParams } {
  const url = new URL(address);
  const query = url.searchParams;
  const rest = url.pathname
    .replace(/^\/pern(-auth)?\/+/, "")
    .replace(/;([^/;]+)/g, (_, pair: string) => {
      query.append(...(pair.split("=", 2) as [string, string]));
      return "";
    })
    .replace(/\/{2,}/, "/")
    .replace(/\/$/, "");
  // "ext" ends the extended root and begins a version: which one it is shows in what the bank has there.
  const path = [rest, rest.replace(/^ext\//, "")].find((one) => directory.methodsOf(one).length) ?? rest;
  return { address: url.pathname + url.search, path, query };
}

/** The body as the sender meant it: JSON as a record, a form as its fields, other text as it is. */
export async function bodyOf(request: HonoRequest): Promise<unknown> {
  const type = request.header("content-type") ?? "";
  if (type.includes("form")) {
    const fields = await request.parseBody({ all: true });
    for (const file of Object.values(fields).flat()) if (file instanceof File) await readAhead(file);
    return fields;
  }
  return contentOf(await request.text());
}

/** Areas need not wait for a file's content: nothing else happens at the bank while a request is tried out. */
async function readAhead(file: File): Promise<void> {
  const content = await file.arrayBuffer();
  Object.assign(file, { arrayBuffer: async () => content, text: async () => Buffer.from(content).toString() });
}

export function contentOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text || undefined;
  }
}
