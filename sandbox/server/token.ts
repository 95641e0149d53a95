import { checkCode, spent } from "./factor";
import { Refusal } from "./refusal";

/**
 * True if a code is the one that was sent. Some flows begin with it and return false for a wrong one, without a refusal. Only too many
 * wrong codes are refused.
 */
export function isToken(reference: string, headers: Headers): boolean {
  try {
    checkCode(reference, headers.get("TOKEN_ID"));
    return true;
  } catch (error) {
    if (error instanceof Refusal && error.reason.code !== spent) return false;
    throw error;
  }
}
