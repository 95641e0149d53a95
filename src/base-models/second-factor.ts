import { computed, observable } from "mobx";
import { FailedCall, type Request } from "./request";
import { viewModel } from "./view-model";

/** What the bank wants to be shown before it carries out a call. */
export interface Challenge {
  /** The kind of proof, such as "OTP" or "TPIN". */
  authType: string;
  referenceNo: string;
  attemptsLeft?: number;
  randomNumber?: string;
  scope?: string;
  questionIDs?: string[];
}

/** What the challenge screens work on. */
export interface AuthViewModel {
  /** The answer that asked for the factor; after a wrong one, the answer to that. */
  readonly serverResponse: FailedCall;
  readonly challenge: Challenge;
  /** The request that waits. */
  readonly currentContext: Request;
  /** What the user gave is on its way. */
  readonly sending: boolean;
  /** Repeats the call with what the user gave. */
  submit2fa(proof: object): Promise<void>;
  /** Gives up: the call fails for its caller. */
  cancel(): void;
}

/** The calls that wait for a second factor. The user is asked for one after the other. */
const held = observable.array<AuthViewModel>([], { deep: false });

/** The challenge that the user is asked for now. */
export const authViewModel = computed((): AuthViewModel | undefined => held[0]);

/** Whether a challenge screen is shown. */
export const onTFAScreen = computed(() => held.length > 0);

/** The transaction password is too old to be taken. */
export const tpinExpiredFlag = observable.box(false);

/** The challenge of a call that was answered with 417, if it can be read. */
export function challengeOf({ getResponseHeader }: Pick<FailedCall, "getResponseHeader">): Challenge | undefined {
  try {
    return JSON.parse(getResponseHeader("x-challenge") ?? "") ?? undefined;
  } catch {
    return undefined;
  }
}

/**
 * Asks the user for the second factor of a call, and settles as the call does that brings it. `fireRequest` repeats the call with
 * further headers; it fails with status 417 when the factor was wrong.
 */
export const showAuthScreen = <T>(
  refused: FailedCall,
  currentContext: Request,
  fireRequest: (headers: Record<string, string>) => Promise<T>,
): Promise<T> =>
  new Promise((resolve, reject) => {
    const authentication = viewModel({
      serverResponse: refused,
      currentContext,
      sending: false,
      get challenge() {
        return challengeOf(this.serverResponse)!;
      },
      async submit2fa(proof: object) {
        if (this.sending || !held.includes(this)) return; // the user may have given up while it was made ready
        this.sending = true;
        try {
          resolve(await fireRequest({ "X-CHALLENGE_RESPONSE": headerText(proof) }));
        } catch (error) {
          if (held.includes(this) && error instanceof FailedCall && error.status === 417 && challengeOf(error)) {
            this.serverResponse = error;
            this.sending = false;
            return;
          }
          reject(error);
        }
        held.remove(this);
      },
      cancel() {
        held.remove(this);
        // Once the factor is on its way, the caller must learn what comes of it.
        if (!this.sending) reject(new FailedCall(0, refused.responseJSON, refused.getResponseHeader, "abort"));
      },
    });
    held.push(authentication);
  });

/** Gives up on every challenge: the user has left the screen that they belong to. */
export function closeAuthScreen(): void {
  for (const authentication of held.slice()) authentication.cancel();
}

/** JSON text as a header can carry it: in ASCII. */
const headerText = (record: object): string =>
  JSON.stringify(record).replace(/[^ -~]/g, (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, "0")}`);
