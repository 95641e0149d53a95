import { state } from "./state";

/** Keeps the tokens of an "x-nonce" header, the first ones where fewer are wanted. Says whether there was a list. */
export function keepTokens(header: string | null | undefined, wanted?: number): boolean {
  const { nonce } = parsed(header);
  if (!Array.isArray(nonce)) return false;
  state.tokens.push(...nonce.slice(0, wanted));
  return true;
}

const key = "first-tokens";

/** What came with a login is for the page that it leads to, whose first questions then wait for none. */
export function handOnTokens(header: string | null): void {
  if (header) sessionStorage.setItem(key, header);
  else sessionStorage.removeItem(key);
}

/** Takes them over, once. Says whether there were any. */
export function takeTokens(): boolean {
  const header = sessionStorage.getItem(key);
  sessionStorage.removeItem(key);
  const taken = keepTokens(header);
  state.handedOn = [...state.tokens];
  return taken;
}

/**
 * Whether a refused call had one of them. Somebody has then signed in in another window before this page knew its user, and they are good for
 * nothing.
 */
export function wasHandedOn(token: string | undefined): boolean {
  if (state.userName || !token || !state.handedOn.includes(token)) return false;
  state.tokens = state.tokens.filter((one) => !state.handedOn.includes(one));
  return true;
}

/** The browser has another session now, which knows none of them. */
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
