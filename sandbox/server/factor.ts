import type { ServerMessage } from "@/base-models/request";
import { certificates, hasUserSigned } from "../data/certificates";
import { warningDays } from "../data/password-ages";
import type { Factor } from "../data/records/users";
import { lockedTransactionPasswords } from "../data/transaction-passwords";
import type { User } from "../data/users";
import { offlineTokenOf, wayTo } from "../security/data/otp-modes";
import { digits } from "./digits";
import { plain, readingSecrets } from "./encryption";
import { touchPointOf } from "./gate";
import { findOrRefuse } from "./records";
import { Refusal, refuse } from "./refusal";
import { sessions } from "./session";
import { lasting, stored } from "./state";

/** A code that was sent to a user, or that a token app shows. In the sandbox, it appears on `/sandbox/codes`. */
export interface Code {
  reference: string;
  to: string;
  purpose: string;
  code: string;
  at: number;
  /** How often a wrong code was entered. */
  failures?: number;
}

/** The newest comes first. */
export const codes = lasting((): Code[] => []);

const lifetime = 100_000;
const resends = 3;
const attempts = 3;

/** Sends a code and returns the reference for checking it. A flow can also choose the reference itself. */
export function sendCode(to: string, purpose: string, reference = digits(10), length = 6): string {
  codes.unshift({ reference, to, purpose, code: digits(length), at: Date.now() });
  return reference;
}

/** Sends a new code, which replaces the previous one. */
export function resendCode(reference: string): void {
  const last =
    codes.find((code) => code.reference === reference) ??
    (challenges.has(reference)
      ? refuse("PERN_AUTH_0014", "This doesn't need a code. Please enter your transaction password.")
      : refuse("PERN_AUTH_0006", "Invalid Reference Number."));
  const earlier = codes.filter((code) => code.reference === reference && code.code.length === last.code.length);
  if (earlier.length > resends) refuse("PERN_AUTH_0007", "Maximum number of Resend OTP reached.");
  for (const code of earlier) code.at = 0;
  sendCode(last.to, last.purpose, reference, last.code.length);
}

/** The code of the refusal after too many wrong attempts. It tells users who then enter the right code why it's refused. */
export const spent = "PERN_AUTH_0012";

const isCode = (reference: string, typed: unknown) =>
  codes.some((code) => code.reference === reference && code.code === typed && Date.now() - code.at <= lifetime);

/**
 * Refuses a code that is wrong or too old. A right one works only once. After too many wrong attempts, no code works until another one is
 * sent.
 */
export function checkCode(reference: string, typed: string | null): void {
  const right = isCode(reference, typed);
  const sent = codes.filter((code) => code.reference === reference);
  const [latest] = sent;
  if (latest && !right) latest.failures = (latest.failures ?? 0) + 1;
  const isSpent = (latest?.failures ?? 0) >= attempts;
  if (right || isSpent) for (const code of sent) code.at = 0;
  if (right) return;
  if (isSpent) refuse(spent, "Too many wrong codes. Please request another one.");
  refuse("PERN_AUTH_0005", "The OTP entered is invalid.");
}

interface Challenge {
  referenceNo: string;
  user: User;
  /** The exact request that it was raised for. The response to the challenge is valid for no other. */
  request: string;
  /** The factors that it asks for: the first one now, the others afterwards. */
  levels: readonly Level[];
  attemptsLeft: number;
  onPhone: boolean;
}

interface Proof {
  referenceNo?: string;
  questionAnswers?: { questionId: string; answer: string }[];
  [field: string]: unknown;
}

interface Check {
  authType: string;
  /** The codes that this factor needs: how long they are, and where the user gets them. */
  sends?(user: User): [length: number, from: string][];
  /** True if the factor includes the transaction password, which may be locked or expired, or the passcode on the phone. */
  takesTpin?: true;
  /** Returns further members of the challenge, besides its reference and the attempts left. */
  tells?(challenge: Challenge): object;
  isRight(proof: Proof, challenge: Challenge): boolean;
}

function isTpin(proof: Proof, { user, onPhone }: Challenge): boolean {
  const right = onPhone ? user.passcode : user.tpin;
  return !!right && plain(proof.tpin) === right;
}
const message = (user: User): [number, string] => [6, wayTo(user)];
const softToken = (): [number, string][] => [[6, "soft token app"]];
const isIn = (field: string) => (proof: Proof, challenge: Challenge) => isCode(challenge.referenceNo, plain(proof[field]));
/** Accepts a code from the offline app, with the number of the user's token, or one that was sent. */
const isEither = (proof: Proof, challenge: Challenge) =>
  proof.offlineOTP
    ? proof.tokenNumber === offlineTokenOf(challenge.user) && isIn("offlineOTP")(proof, challenge)
    : isIn("otp")(proof, challenge);
const either = (user: User): [number, string][] => [
  ...(offlineTokenOf(user) ? [[9, "offline OTP app"] as [number, string]] : []),
  message(user),
];

/** The user's questions: as many as the level requires, or else all. Empty if the user has answered fewer, since these prove nothing. */
const questionsOf = ({ user, levels: [level] }: Challenge) =>
  user.questions.length < (level?.noOfQuestions ?? 1) ? [] : user.questions.slice(0, level?.noOfQuestions);

/** Ignores upper and lower case, since a phone's keyboard capitalises the first letter by itself. */
const isSame = (answer: string, typed: string) => answer.trim().toLowerCase() === typed.trim().toLowerCase();

const checks = {
  OTP: { authType: "OTP", sends: (user) => [message(user)], isRight: isIn("otp") },
  TPIN: { authType: "TPIN", takesTpin: true, isRight: isTpin },
  OTP_TPIN: { authType: "OTP_TPIN", takesTpin: true, sends: either, isRight: (...given) => isEither(...given) && isTpin(...given) },
  HARD_TOKEN: { authType: "HARD_TOKEN", sends: either, isRight: isEither },
  /** The soft token that uses a random number. A challenge without that number is for the time-based one. */
  HOTP: { authType: "SOFT_TOKEN", sends: softToken, tells: () => ({ randomNumber: digits(6) }), isRight: isIn("hotp") },
  TOTP: { authType: "SOFT_TOKEN", sends: softToken, isRight: isIn("totp") },
  SEC_QUE: {
    authType: "SEC_QUE",
    tells: (challenge) => ({ questionIDs: questionsOf(challenge).map(({ questionId }) => questionId) }),
    isRight({ questionAnswers = [] }, challenge) {
      const questions = questionsOf(challenge);
      if (!questions.length) refuse("PERN_AUTH_0013", "You haven't answered enough security questions for this yet.");
      return questions.every(({ questionId, answer }) =>
        questionAnswers.some((one) => one.questionId === questionId && isSame(answer, one.answer)),
      );
    },
  },
  PKI: {
    authType: "PKI",
    isRight: (proof, { user, referenceNo, request }) => hasUserSigned(user, `${referenceNo} ${request}`, proof),
  },
} satisfies Record<Factor, Check>;

export const factors = Object.keys(checks) as Factor[];

/** One of the factors that a request needs. The next one is asked for once this one was right. */
export interface Level {
  factor: Factor;
  noOfQuestions?: number;
}

/** Makes a user's transactions ask for a factor, and gives the user what it needs. */
export function askFor(user: User, factor: Factor | undefined): void {
  user.factor = factor;
  if (factor === "PKI") findOrRefuse(certificates, user.userName, "idUser").status = "A";
}

const challenges = stored(() => new Map<string, Challenge>());

/**
 * Lets a request pass if it contains the right response to its own challenge, the last one if there are several. Any other request is
 * refused with a challenge.
 */
export function checkFactors(levels: readonly Level[], user: User, request: string, purpose: string, headers: Headers): void {
  const answer = headers.get("X-CHALLENGE_RESPONSE");
  const onPhone = touchPointOf(headers) === "APMOBAPP";
  const proof = answer ? parsed(answer) : {};
  const challenge = challenges.get(proof.referenceNo ?? "");
  if (challenge?.user !== user || challenge.request !== request) throw asking(raise(levels, user, request, purpose, onPhone));
  if (!checkOf(challenge).isRight(proof, challenge)) {
    if (--challenge.attemptsLeft === 0) lock(user);
    throw asking(challenge, { code: "PERN_AUTH_0004", detail: "Your entry is wrong or no longer valid.", type: "ERROR" });
  }
  challenges.delete(challenge.referenceNo);
  const next = challenge.levels.slice(1);
  if (next.length) throw asking(raise(next, user, request, purpose, onPhone));
}

/** Asks for a code that is sent to the user, whatever factor their transactions need. */
export const askForCode = (user: User, purpose: string, headers: Headers): void =>
  readingSecrets(() => checkFactors([{ factor: "OTP" }], user, `${purpose} of ${user.userName}`, purpose, headers));

const checkOf = ({ levels: [level] }: Pick<Challenge, "levels">): Check => checks[level!.factor];
const invitation = { code: "PERN_AUTH_0003", detail: "A second factor is needed.", type: "INFO" };

function asking(challenge: Challenge, reason: ServerMessage = invitation): Refusal {
  const { authType, tells } = checkOf(challenge);
  const { referenceNo, attemptsLeft } = challenge;
  return new Refusal(417, reason, {
    "x-challenge": JSON.stringify({ authType, referenceNo, attemptsLeft, scope: "USER", ...tells?.(challenge) }),
  });
}

const expired =
  "Your Transaction password has expired. Please change your password under Menu -> Profile and User Settings -> Change Transaction Password.";

function checkUsable(user: User, onPhone: boolean): void {
  if (onPhone && !user.passcode)
    refuse("PERN_TPIN_EXPIRED", "You have no transaction passcode yet. Please set one under Menu -> Reset Transaction Passcode.", 417);
  if (onPhone) return;
  if (lockedTransactionPasswords.has(user)) refuse("PERN_TPW_0004", "Your transaction password is locked.");
  if (warningDays(user, user.tpinSince) < 0) refuse("PERN_TPIN_EXPIRED", expired, 417);
}

function raise(levels: readonly Level[], user: User, request: string, purpose: string, onPhone: boolean): Challenge {
  const { sends, takesTpin } = checkOf({ levels });
  if (takesTpin) checkUsable(user, onPhone);
  const referenceNo = digits(10);
  for (const [length, from] of sends?.(user) ?? []) sendCode(user.userName, `${purpose}, ${from}`, referenceNo, length);
  const challenge = { referenceNo, user, request, levels, attemptsLeft: attempts, onPhone };
  challenges.set(referenceNo, challenge);
  return challenge;
}

/** Reads the response to a challenge: JSON, which may be percent-encoded. */
const parsed = (answer: string): Proof => JSON.parse(answer.startsWith("{") ? answer : decodeURIComponent(answer));

export function lock(user: User): never {
  user.locked = true;
  for (const session of sessions.values()) if (session.user === user) session.ended ??= "closed";
  return refuse("PERN_AUTH_0010", "Too many wrong attempts. Your user is locked.", 403);
}
