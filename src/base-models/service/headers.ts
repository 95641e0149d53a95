import { configuration } from "@/base-models/constants/constants";
import type { Platform } from "@/base-models/platform";
import type { Request } from "@/base-models/request";
import { addressInUnit } from "./address";
import { state } from "./state";

/**
 * Returns a call's headers. Only calls to the bank have tokens and say who is calling. If there is a `beforeSend`, it sets the headers
 * instead.
 */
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
    // The version that the user has seen. If the record has changed since, the bank refuses to overwrite it. Reading is always allowed.
    "If-Match": type === "GET" ? undefined : state.dealings.versions.at(addressInUnit({ headers }, path)),
    "X-Reviewed-Transaction": repeatable ? state.reviewed : undefined,
    TRANSACTION_REFERENCE_NO: repeatable ? undefined : replacedBy(type, path),
    "x-nonce": token,
    "Accept-Language": document.documentElement.lang, // the app's language, which may differ from the browser's
    ...headers,
  };
  const sent = Object.fromEntries(Object.entries(all).filter((header): header is [string, string] => !!header[1]));
  platform.callBehaviour("addHeader", sent);
  return sent;
}

/**
 * Returns the request that was sent back and that this write replaces, if any. If the request is a deletion or was made without a form,
 * only the same call replaces it. Otherwise every write does, except for deletions.
 */
function replacedBy(type: string, path: string): string | undefined {
  const { request, call } = state.dealings.replaces ?? {};
  const isMeant = call ? call === `${type} ${path}` : type !== "DELETE";
  return isMeant ? request : undefined;
}
