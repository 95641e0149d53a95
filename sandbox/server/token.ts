import { checkCode, spent } from "./factor";
import { Refusal } from "./refusal";

/** Whether a code is the one that was sent. Where a flow begins with it, a wrong one is no refusal: the answer says so. Only that it was wrong too often is. */
export function isToken(reference: string, headers: Headers): boolean {
  try {
    checkCode(reference, headers.get("TOKEN_ID"));
    return true;
  } catch (error) {
    if (error instanceof Refusal && error.reason.code !== spent) return false;
    throw error;
  }
}
