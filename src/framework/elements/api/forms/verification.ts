import { observable } from "mobx";
import type { Answer, FailedCall } from "@/base-models/request";

/** The texts of the window that asks for the code, if they aren't the usual ones. */
export interface CodeWords {
  message: string;
  code: string;
  /** The text before the button that requests another code. */
  missing: string;
  again: string;
  wrong: string;
}

/** The resources that check a verification code. */
export type CodeResource =
  | `me/emailVerification/validateAndResend/${string}`
  | `payments/payeeGroup/${string}/payees/${string}/${string}`
  | `payments/transfers/creditCard/${string}`
  | `registration/${string}`
  | `registration/prospect/varificationCode/validateAndResend/${string}`
  | `submissions/${string}/coApplicants/${string}/verificationCode`
  | "wallets/registration/securityCode/email";

export interface Verification {
  resource: CodeResource;
  words?: CodeWords;
  /** The failure after which the bank may have carried out the request. */
  doubt?: FailedCall;
  settle(answer?: Answer): void;
  fail(failed: FailedCall): void;
}

/** The requests that wait for a verification code. The page asks the user for the first one. */
export const verifications = observable.array<Verification>([], { deep: false });

/**
 * For requests that the bank carries out only after the user has entered a code, which the response says. Asks for the code, also if the
 * user has left the screen, and returns the response to it in place of the first one. Returns undefined if the user gives up. Fails if they
 * do so after a response was lost, as the bank may have carried out the request.
 */
export async function verifyByCode<T extends Answer>(answer: T, resource?: CodeResource, words?: CodeWords): Promise<T | undefined> {
  if (!resource || !("tokenAvailable" in answer && answer.tokenAvailable)) return answer;
  return new Promise((settle, fail) => verifications.push({ resource, words, settle: settle as Verification["settle"], fail }));
}
