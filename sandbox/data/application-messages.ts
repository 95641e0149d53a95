import type { ServerMessage } from "@/base-models/request";
import type { ApplicationMessage } from "@/records/application-messages";
import { filled, refuse, type Sentence, say } from "../server/refusal";
import { stored } from "../server/state";

const said = (code: string, message: string, summaryText = message): ApplicationMessage => ({ code, locale: "en", message, summaryText });

export const applicationMessages = stored((): ApplicationMessage[] => [
  said("PERN_AUTH_0001", "Invalid Username and/or Password. Attempts left: {1}", "Login refused"),
  said("PERN_AUTH_0004", "Your entry is wrong or no longer valid.", "Second factor refused"),
  said("PERN_CHQ_0002", "This cheque can't be stopped.", "Cheque refused"),
  said("PERN_PWD_0001", "The new password doesn't meet the password policy."),
  said("PERN_PWD_0002", "You have already used this password. Please choose another one."),
  said("PERN_PWD_0003", "The new password contains your personal details."),
  said("PERN_PWD_0004", "The current password is incorrect."),
]);

const keyOf = ({ code, locale }: Pick<ApplicationMessage, "code" | "locale">) => `${code} ${locale}`;

/**
 * The messages that staff have reworded, by code and language, with the original sentence that each replaces. If a code has several
 * sentences, the others keep their wording.
 */
const changed = stored(() => new Map<string, string | undefined>());

/** The original sentence of each code: the first one that was used. */
const own = stored(() => new Map(applicationMessages.map(({ code, message }) => [code, message])));

export function reword(message: ApplicationMessage): void {
  const places = own.get(message.code)?.match(/\{\d+\}/g) ?? [];
  const missing = places.find((place) => !message.message.includes(place));
  if (missing) refuse("PERN_MSG_0003", say`Please keep ${missing} in the text: it is replaced by a value.`);
  changed.set(keyOf(message), own.get(message.code));
}

/** Saves a message that staff have changed or added. */
export function maintain(message: ApplicationMessage): void {
  const earlier = applicationMessages.find((one) => keyOf(one) === keyOf(message));
  reword(message);
  if (earlier) Object.assign(earlier, message);
  else applicationMessages.push(message);
}

/**
 * Returns a refusal in the staff's wording for this language, or else in their English one, if there is any. When a code is used for the
 * first time, it's added to the messages that staff can edit. Codes that start with `PERN_COM` aren't: their messages are for developers.
 */
export function worded(
  message: ServerMessage,
  sentence: Sentence = { text: message.detail ?? "", values: [] },
  locale?: string | null,
): ServerMessage {
  const { code, detail } = message;
  if (!code || !detail || code.startsWith("PERN_COM")) return message;
  if (!own.has(code)) own.set(code, sentence.text);
  if (!applicationMessages.some((one) => keyOf(one) === keyOf({ code, locale: "en" }))) applicationMessages.push(said(code, sentence.text));
  const set = [locale, locale?.split("-")[0], "en"]
    .map((wanted) => applicationMessages.find((one) => one.code === code && one.locale === wanted))
    .find((one) => one && changed.has(keyOf(one)) && [undefined, sentence.text].includes(changed.get(keyOf(one))));
  return set ? { ...message, detail: filled({ ...sentence, text: set.message }) } : message;
}
