import { configuration } from "@/base-models/constants/constants";
import type { Platform } from "@/base-models/platform";
import type { Request } from "@/base-models/request";
import { addressInUnit } from "./address";
import { state } from "./state";

/** What a call tells the server beside its body. Only the bank learns of tokens and of who calls. */
export function headersOf(
  { headers, apiType, type = "GET", readOnly = type === "GET", repeatable = readOnly, beforeSend }: Request,
  path: string,
  platform: Platform,
  token: string | undefined,
): Record<string, string> {
  if (beforeSend || apiType === "external") {
    const own = { ...headers };
    beforeSend?.(own);
    return own;
  }
  const all: Record<string, string | null | undefined> = {
    "X-Helpdesk-Key": state.helpDeskSessionKey,
    "X-Target-Unit": configuration.currentEntity,
    // A record that isn't any more what the user has seen isn't overwritten. It can still be read.
    "If-Match": type === "GET" ? undefined : state.dealings.versions.at(addressInUnit({ headers }, path)),
    "X-Reviewed-Transaction": repeatable ? state.reviewed : undefined,
    TRANSACTION_REFERENCE_NO: repeatable ? undefined : replacedBy(type, path),
    "x-nonce": token,
    "Accept-Language": document.documentElement.lang, // the app's, which may be another than the browser's
    ...headers,
  };
  const sent = Object.fromEntries(Object.entries(all).filter((header): header is [string, string] => !!header[1]));
  platform.callBehaviour("addHeader", sent);
  return sent;
}

/** The request that was sent back and in whose place a write comes. A page may have more to ask for, and to delete. */
function replacedBy(type: string, path: string): string | undefined {
  const { request, call } = state.dealings.replaces ?? {};
  const isMeant = call ? call === `${type} ${path}` : type !== "DELETE";
  return isMeant ? request : undefined;
}
