import { computed, observable } from "mobx";
import type { Encrypted } from "./plugins/encrypt";
import { FailedCall, type Request } from "./request";
import { viewModel } from "./view-model";

/** What the bank wants to be shown before it carries out a call. */
export interface Challenge {
  /** The kind of proof. None, or an empty one, asks for a signature as "PKI" does; "HRDT" is the same as "HARD_TOKEN". */
  authType: "OTP" | "TPIN" | "OTP_TPIN" | "SEC_QUE" | "SOFT_TOKEN" | "HARD_TOKEN" | "HRDT" | "PKI" | "";
  /** The number of this challenge, which comes back with its answer. */
  referenceNo: string;
  attemptsLeft?: number;
  /** Of a "SOFT_TOKEN": what the code is reckoned from. Without it the code goes by the time. */
  randomNumber?: string;
  /** Of a "SOFT_TOKEN": with any other than "USER" the user may correct the reference number. */
  scope?: "USER" | (string & {});
  /** Of "SEC_QUE": what is asked, by `securityQuestion/question/{questionId}`. */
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

/** For "OTP_TPIN" in a browser: both. */
interface CodeAndPassword extends Answering {
  authType: "OTP_TPIN";
  otp: Encrypted;
  tpin: Encrypted;
}

/** For "HARD_TOKEN" and, on a phone, "OTP_TPIN": a code of the user's token, or one that was sent in its place, and the phone's passcode. */
interface TokenCode extends Answering {
  authType?: Challenge["authType"];
  offlineOTP?: string;
  tokenNumber?: string;
  otp?: string;
  tpin?: string;
}

/** For "SOFT_TOKEN": `hotp` by the random number, `totp` by the time. */
interface SoftTokenCode extends Answering {
  hotp?: string;
  totp?: string;
}

/** For "SEC_QUE". */
interface QuestionAnswers extends Answering {
  questionAnswers: { questionId: string; answer: string }[];
}

/** For "PKI": what the user's key has signed is the reference number and, after a blank, the call. */
interface Signature extends Answering {
  authType: Challenge["authType"];
  signedData: string;
  digiSignRefNo: string;
  placeHolder: "";
}

/** What answers a challenge. */
type Proof = SentCode | TransactionPassword | CodeAndPassword | TokenCode | SoftTokenCode | QuestionAnswers | Signature;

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
  submit2fa(proof: Proof): Promise<void>;
  /** Gives up: the call fails for its caller. */
  cancel(): void;
}

/** The calls that wait for a second factor. The user is asked for one after the other. */
const authentications = observable.array<AuthViewModel>([], { deep: false });

/** The challenge that the user is asked for now. */
export const authViewModel = computed((): AuthViewModel | undefined => authentications[0]);

/** Whether a challenge screen is shown. */
export const onTFAScreen = computed(() => authentications.length > 0);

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
      async submit2fa(proof: Proof) {
        if (this.sending || !authentications.includes(this)) return; // the user may have given up while it was made ready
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
        // Once the factor is on its way, the caller must learn what comes of it.
        if (!this.sending) reject(new FailedCall(0, undefined, refused.getResponseHeader, "abort"));
      },
    });
    authentications.push(authentication);
  });

/** Gives up on every challenge: the user has left the screen that they belong to. */
export function closeAuthScreen(): void {
  for (const authentication of authentications.slice()) authentication.cancel();
}

/** JSON text as a header can carry it: in ASCII. */
const headerText = (record: object): string =>
  JSON.stringify(record).replace(/[^ -~]/g, (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, "0")}`);
