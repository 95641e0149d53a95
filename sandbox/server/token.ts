import { checkCode } from "./factor";
import { Refusal } from "./refusal";

/** Whether a code is the one that was sent. Where a flow begins with it, a wrong one is no refusal: the answer says so. */
export function isToken(reference: string, headers: Headers): boolean {
  try {
    checkCode(reference, headers.get("TOKEN_ID"));
    return true;
  } catch (error) {
    if (error instanceof Refusal) return false;
    throw error;
  }
}
