import { observable, reaction } from "mobx";
import { bundle } from "@/resources/bundle";
import { characterEncoding } from "./character-encoding";
import type { FailedCall, ServerMessage } from "./request";
import { type Challenge, challengeOf, onTFAScreen, tpinExpiredFlag } from "./second-factor";

const nls = bundle("second-factor", {
  tpin: "Please enter the Transaction Password below to proceed.",
  otp: "Please enter the OTP below to proceed.",
});

export interface Message {
  id: number;
  detail: string;
  /** In lower case: "error", "warn", "info", "success", "done" (which stays) or another that the server knows. */
  severity: string;
  /**
   * The server's code, or its text if there is no code. A message is shown only once, however many responses contain it. Undefined for the
   * app's own texts.
   */
  summary?: string;
  onClose?: () => void;
  /** The write that the bank may have carried out, e.g. `POST payments/*`. The message then leads to the page that shows its outcome. */
  toLookUp?: string;
  /** The callers for which the message was shown. It closes when one of them asks again. */
  askers?: readonly object[];
  at: number;
}

/** The messages in the message box. */
export const messages = observable.array<Message>([], { deep: false });

/** The prompts for a second factor, by its kind. */
const prompts: Record<string, ServerMessage> = {
  TPIN: { code: "PERN_AUTH_TPIN", detail: nls.tpin, type: "info" },
  OTP: { code: "PERN_AUTH_OTP", detail: nls.otp, type: "info" },
};
/** Returns the prompt that is about to be shown for a challenge. Undefined if its kind has none. */
export const promptOf = ({ authType }: Challenge): string | undefined => prompts[authType]?.detail;

/** The code of a message that says only that a second factor is needed. */
const invitation = "PERN_AUTH_0003";
const promptDelay = 1000;
const promptEnd = 5000;

const isPrompt = ({ summary }: Message) => Object.values(prompts).some(({ code }) => code === summary);
reaction(
  () => onTFAScreen.get(),
  (isAsked) => isAsked || messages.filter(isPrompt).forEach(closeMessage),
);

let lastId = 0;

/** Shows texts or, if there are none, the server's messages from a response. */
export function showMessages(
  call?: Pick<FailedCall, "status" | "responseJSON" | "getResponseHeader"> | null,
  texts?: string[] | null,
  severity = "ERROR",
  onClose?: () => void,
): void {
  if (texts?.length) {
    for (const text of texts) say({ detail: characterEncoding(text), severity: severity.toLowerCase(), onClose });
    return;
  }
  const { message, status } = call?.responseJSON ?? {};
  const challenged = call?.status === 417;
  if (challenged) closeNotificationMessages("warn"); // such as that an earlier challenge was cancelled
  const prompt = challenged ? prompts[challengeOf(call)?.authType ?? ""] : undefined;
  if (message) {
    if (!challenged || message.code !== invitation) add(message);
    else if (prompt) {
      closeNotificationMessages("info");
      closeNotificationMessages("error");
      setTimeout(() => onTFAScreen.get() && add(prompt), promptDelay); // unless the challenge is over by then
    }
    if (challenged && message.code === "PERN_TPIN_EXPIRED") tpinExpiredFlag.set(true);
  }
  if (status?.message) {
    if (!challenged) add(status.message);
    else if (prompt) add(prompt);
  }
  if (prompt) setTimeout(closeNotificationMessages, promptEnd, "info");
}

/**
 * Says that a request may have been carried out, and leads to the page where the user can check. Only one such message is shown at a time.
 */
export function showDoubt(detail: string, toLookUp: string): void {
  if (!messages.some((shown) => shown.toLookUp)) say({ detail, severity: "error", toLookUp });
}

/** Severities of messages that close by themselves. */
const passing = ["success", "confirmation"];
const passingTime = 4000;

let askers: readonly object[] | undefined;

/** Assigns the messages that `say` shows to these callers. When one of them asks again, `closeAnswers` closes them. */
export function answering(those: readonly object[], say: () => void): void {
  const before = askers;
  askers = those;
  try {
    say();
  } finally {
    askers = before;
  }
}

export function closeAnswers(asker: object): void {
  for (const message of messages.filter((one) => one.askers?.includes(asker))) closeMessage(message);
}

function say(said: Omit<Message, "id" | "at" | "askers">): void {
  const message = { ...said, askers, id: ++lastId, at: Date.now() };
  messages.push(message);
  if (passing.includes(message.severity)) setTimeout(closeMessage, passingTime, message);
}

function add(message: ServerMessage): void {
  if (message.validationError?.length) {
    message.validationError.forEach(addOne);
  } else addOne(message);
}

function addOne({ code, errorCode, detail, errorMessage, type, relatedMessage }: ServerMessage): void {
  const text = characterEncoding(detail ?? errorMessage ?? "");
  const summary = code || errorCode || text;
  const isShown = messages.some((shown) => shown.summary === summary || shown.detail === text);
  if (text && summary !== "PERN_UM_042" && !isShown) say({ detail: text, severity: type?.toLowerCase() ?? "error", summary });
  relatedMessage?.forEach(addOne);
}

export function closeMessage(message: Message): void {
  if (messages.remove(message)) message.onClose?.();
}

/** Closes the messages of one severity, or all. */
export function closeNotificationMessages(severity?: string): void {
  for (const message of messages.filter((one) => !severity || one.severity === severity)) closeMessage(message);
}

/**
 * Closes the page's own errors, as the user is correcting them. The bank's messages stay, and so do those about requests that may have been
 * carried out.
 */
export function closeRemarks(): void {
  for (const message of messages.slice()) if (message.severity === "error" && !message.summary && !message.toLookUp) closeMessage(message);
}

const togetherWithin = 1000;

const isEarlier = ({ at }: Message) => at < Date.now() - togetherWithin;

/**
 * Closes earlier messages when the user goes to another screen. Those of the last second are about this very step and stay, unless they are
 * errors.
 */
export function closeEarlierMessages(): void {
  for (const message of messages.slice()) if (message.severity === "error" || isEarlier(message)) closeMessage(message);
}
