import { state } from "./state";

/** Keeps the tokens of an `x-nonce` header, or only as many as are wanted. Returns true if the header has a list. */
export function keepTokens(header: string | null | undefined, wanted?: number): boolean {
  const { nonce } = parsed(header);
  if (!Array.isArray(nonce)) return false;
  state.tokens.push(...nonce.slice(0, wanted));
  return true;
}

const key = "first-tokens";

/**
 * Saves the tokens of a login for the page that follows, so that its first calls needn't wait for any. Without a header, earlier ones are
 * removed.
 */
export function handOnTokens(header: string | null): void {
  if (header) sessionStorage.setItem(key, header);
  else sessionStorage.removeItem(key);
}

/** Takes over the tokens of the login before this page, once. Returns true if there were any. */
export function takeTokens(): boolean {
  const header = sessionStorage.getItem(key);
  sessionStorage.removeItem(key);
  const taken = keepTokens(header);
  state.handedOn = [...state.tokens];
  return taken;
}

/**
 * True if a refused call used a token of the login before this page, whose user isn't known yet. Someone has then signed in again in
 * another window, so all of these tokens are useless and are removed.
 */
export function wasHandedOn(token: string | undefined): boolean {
  if (state.userName || !token || !state.handedOn.includes(token)) return false;
  state.tokens = state.tokens.filter((one) => !state.handedOn.includes(one));
  return true;
}

/** Removes all tokens, as they aren't valid for the browser's new session. */
export function forgetTokens(): void {
  state.tokens = [];
  handOnTokens(null);
}

function parsed(header: string | null | undefined): { nonce?: unknown } {
  try {
    return JSON.parse(header || "{}") ?? {};
  } catch {
    return {};
  }
}
