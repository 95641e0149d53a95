import { computed, observable } from "mobx";
import type { Encrypted } from "./plugins/encrypt";
import { FailedCall, type Request } from "./request";
import { viewModel } from "./view-model";

/** The second factor that the bank requires before it carries out a call. */
export interface Challenge {
  /** The kind of second factor. If it's missing or empty, a signature is required, as with "PKI". "HRDT" is the same as "HARD_TOKEN". */
  authType: "OTP" | "TPIN" | "OTP_TPIN" | "SEC_QUE" | "SOFT_TOKEN" | "HARD_TOKEN" | "HRDT" | "PKI" | "";
  /** The number of this challenge, which is sent back with the second factor. */
  referenceNo: string;
  attemptsLeft?: number;
  /** For "SOFT_TOKEN": the number from which the code is calculated. If it's missing, the code is based on the time. */
  randomNumber?: string;
  /** For "SOFT_TOKEN": unless this is "USER", the user may correct the reference number. */
  scope?: "USER" | (string & {});
  /** For "SEC_QUE": the IDs of the security questions. Their texts are read from `securityQuestion/question/{questionId}`. */
  questionIDs?: string[];
}

interface Answering {
  referenceNo: string;
}

/** For "OTP": the code that was sent. */
interface SentCode extends Answering {
  otp: Encrypted;
}

/** For "TPIN": the transaction password. */
interface TransactionPassword extends Answering {
  authType: Challenge["authType"];
  tpin: Encrypted;
}

/** For "OTP_TPIN" in a browser: the code that was sent, and the transaction password. */
interface CodeAndPassword extends Answering {
  authType: "OTP_TPIN";
  otp: Encrypted;
  tpin: Encrypted;
}

/**
 * For "HARD_TOKEN" and, in the phone's app, "OTP_TPIN": a code from the user's token, or one that was sent instead, and the phone's
 * passcode.
 */
interface TokenCode extends Answering {
  authType?: Challenge["authType"];
  offlineOTP?: string;
  tokenNumber?: string;
  otp?: string;
  tpin?: string;
}

/** For "SOFT_TOKEN": `hotp` if the code is calculated from the random number, `totp` if it's based on the time. */
interface SoftTokenCode extends Answering {
  hotp?: string;
  totp?: string;
}

/** For "SEC_QUE": the answers to the security questions. */
interface QuestionAnswers extends Answering {
  questionAnswers: { questionId: string; answer: string }[];
}

/** For "PKI": a signature made with the user's key. The signed text is the reference number, a space and the call. */
interface Signature extends Answering {
  authType: Challenge["authType"];
  signedData: string;
  digiSignRefNo: string;
  placeHolder: "";
}

/** The second factor that answers a challenge. */
type Proof = SentCode | TransactionPassword | CodeAndPassword | TokenCode | SoftTokenCode | QuestionAnswers | Signature;

/** The view model of the screens that ask for a second factor. */
export interface AuthViewModel {
  /** The response that asked for the second factor. If the user has given a wrong one, it's the response to that. */
  readonly serverResponse: FailedCall;
  readonly challenge: Challenge;
  /** The request that needs the second factor. */
  readonly currentContext: Request;
  /** True while the user's second factor is being sent. */
  readonly sending: boolean;
  /** Sends the call again, with the user's second factor. */
  submit2fa(proof: Proof): Promise<void>;
  /** Gives up: the call fails for its caller. */
  cancel(): void;
}

/** The calls that wait for a second factor. The user is asked for one at a time. */
const authentications = observable.array<AuthViewModel>([], { deep: false });

/** The challenge that the user is asked for now. Undefined if there is none. */
export const authViewModel = computed((): AuthViewModel | undefined => authentications[0]);

/** True if a challenge screen is shown. */
export const onTFAScreen = computed(() => authentications.length > 0);

/** True if the transaction password has expired. */
export const tpinExpiredFlag = observable.box(false);

/** Returns the challenge of a call that was answered with status 417. Undefined if it can't be read. */
export function challengeOf({ getResponseHeader }: Pick<FailedCall, "getResponseHeader">): Challenge | undefined {
  try {
    return JSON.parse(getResponseHeader("x-challenge") ?? "") ?? undefined;
  } catch {
    return undefined;
  }
}

/**
 * Asks the user for the second factor of a call, and returns the response to the call that contains it. `fireRequest` sends the call again
 * with further headers. It fails with status 417 if the second factor was wrong.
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
      async submit2fa(proof: Proof) {
        if (this.sending || !authentications.includes(this)) return; // the user may have cancelled while it was being prepared
        this.sending = true;
        try {
          resolve(await fireRequest({ "X-CHALLENGE_RESPONSE": headerText(proof) }));
        } catch (error) {
          if (authentications.includes(this) && error instanceof FailedCall && error.status === 417 && challengeOf(error)) {
            this.serverResponse = error;
            this.sending = false;
            return;
          }
          reject(error);
        }
        authentications.remove(this);
      },
      cancel() {
        authentications.remove(this);
        // Once the second factor has been sent, the caller must learn the outcome.
        if (!this.sending) reject(new FailedCall(0, undefined, refused.getResponseHeader, "abort"));
      },
    });
    authentications.push(authentication);
  });

/** Cancels all challenges, as the user has left the screen that they belong to. */
export function closeAuthScreen(): void {
  for (const authentication of authentications.slice()) authentication.cancel();
}

/** Writes a record as JSON in ASCII, as headers allow nothing else. */
const headerText = (record: object): string =>
  JSON.stringify(record).replace(/[^ -~]/g, (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, "0")}`);
