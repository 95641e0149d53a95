import { state } from "./state";

/** Keeps the tokens of an "x-nonce" header, the first ones where fewer are wanted. Says whether there was a list. */
export function keepTokens(header: string | null | undefined, wanted?: number): boolean {
  const { nonce } = parsed(header);
  if (!Array.isArray(nonce)) return false;
  state.tokens.push(...nonce.slice(0, wanted));
  return true;
}

function parsed(header: string | null | undefined): { nonce?: unknown } {
  try {
    return JSON.parse(header || "{}") ?? {};
  } catch {
    return {};
  }
}
