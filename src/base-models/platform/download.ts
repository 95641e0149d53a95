import { FailedCall } from "@/base-models/request";
import { outcomeOfReply } from "@/base-models/service/outcome";
import { state } from "@/base-models/service/state";
import type { Common } from "./index";

export const downloadFile: Common["downloadFile"] = async ({ url, type = "GET", data, headers }, token, failed) => {
  const nonce = token ? { "x-nonce": token } : undefined;
  const call: RequestInit = {
    method: type,
    body: data,
    cache: "no-store",
    signal: state.left.signal,
    headers: { "Content-type": "application/json", ...headers, ...nonce },
  };
  const answer = await fetch(url, call).catch(() => null);
  const header = (name: string) => answer?.headers.get(name) ?? null;
  if (answer?.status !== 200) return failed(new FailedCall(answer?.status ?? 0, await answer?.json().catch(() => undefined), header));
  const file = await answer.blob();
  const name = fileName(header("Content-Disposition"));
  const record = file.type.startsWith("application/json") && (await new Response(file).json().catch(() => null));
  if (record && isRefusal(record)) return failed(new FailedCall(400, record, header));
  if (!file.size || isWebPage(file.type, name)) return failed(new FailedCall(502, undefined, header));
  if (name) save(file, name);
  else if (isPaper(file)) show(file);
  else save(file, "document");
};

/** True if a response gives the reason why there is no document. Some banks send that with status 200. */
export const isRefusal = (record: object): boolean => outcomeOfReply(200, record, true) !== "made";

/** True if a web page has arrived instead of a document, e.g. from a gateway. It may even have the document's name. */
export const isWebPage = (type: string, name = ""): boolean => /^(text\/html|application\/xhtml)/i.test(type) && !/\.x?html?$/i.test(name);

/**
 * True for documents that can only be read. Only these are opened: that happens at the bank's own address, where a web page could pretend
 * to be the bank.
 */
const isPaper = ({ type }: Blob) => /^(application\/pdf|text\/(plain|csv)|image\/(png|jpeg|gif|webp))\b/i.test(type);

/** Returns the file name that a response suggests. Undefined if there is none. */
export function fileName(disposition: string | null | undefined): string | undefined {
  if (!disposition?.includes("attachment")) return;
  const [, name] = /filename\*\s*=\s*[^']*'[^']*'([^;]+)/i.exec(disposition) ?? /filename\s*=\s*("[^"]*"|[^;]*)/i.exec(disposition) ?? [];
  // Slashes are replaced, as the name becomes part of a path on a phone. So are direction marks, which could disguise the file's extension.
  return name && decoded(inLetters(name.replaceAll('"', "").trim())).replace(/[/\\\u202a-\u202e\u2066-\u2069]/g, "_");
}

/** Decodes a name from a header, where each character is a byte. Some banks send plain UTF-8, which phones have decoded already. */
function inLetters(bytes: string): string {
  if ([...bytes].some((letter) => letter > "\xff")) return bytes;
  try {
    return new TextDecoder("utf-8", { fatal: true }).decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
  } catch {
    return bytes;
  }
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text; // a plain name with a percent sign
  }
}

export function save(file: Blob, name: string): void {
  const link = document.createElement("a");
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 100);
}

/** Shows a document in a new window. Its address is valid as long as this page, so that the user can reload or save it there. */
function show(file: Blob): void {
  if (!window.open(URL.createObjectURL(file))) save(file, "document"); // the browser has blocked the window
}
