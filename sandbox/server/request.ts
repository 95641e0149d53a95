import type { HonoRequest } from "hono";
import type { Directory } from "./directory";

/**
 * The path that an address asks for, from its version on, and its parameters: those of the query and of path parts such as `;module=RD`.
 */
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
  // `ext` can be part of the version, e.g. `ext/v1`, or of the root before it. The bank's resources tell which one is meant.
  const path = [rest, rest.replace(/^ext\//, "")].find((one) => directory.methodsOf(one).length) ?? rest;
  return { address: url.pathname + url.search, path, query };
}

/** The body of a request: JSON as a record, a form as its fields, and any other text as it is. */
export async function bodyOf(request: HonoRequest): Promise<unknown> {
  const type = request.header("content-type") ?? "";
  if (type.includes("form")) {
    const fields = await request.parseBody({ all: true });
    for (const file of Object.values(fields).flat()) if (file instanceof File) await readAhead(file);
    return fields;
  }
  return contentOf(await request.text());
}

/** Reads a file in advance, so that areas don't have to wait for it: no other request may be served while one is tried out. */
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
