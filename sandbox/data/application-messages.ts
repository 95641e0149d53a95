import type { ServerMessage } from "@/framework/base-models/request";
import type { ApplicationMessage } from "@/records/application-messages";
import { stored } from "../server/state";

const said = (code: string, message: string, summaryText = message): ApplicationMessage => ({ code, locale: "en", message, summaryText });

export const applicationMessages = stored((): ApplicationMessage[] => [
  said("PERN_AUTH_0001", "Invalid Username and/or Password", "Login refused"),
  said("PERN_AUTH_0004", "What was entered is wrong or no longer valid.", "Second factor refused"),
  said("PERN_CHQ_0002", "This cheque can't be stopped.", "Cheque refused"),
  said("PERN_PWD_0001", "The new password is not as the password policy asks."),
  said("PERN_PWD_0002", "You have used this password before. Please choose another one."),
  said("PERN_PWD_0003", "The new password contains your personal details."),
  said("PERN_PWD_0004", "The current password is not right."),
]);

/** Codes whose text staff have changed; the others say what their resource says. */
const changed = stored(() => new Set<string>());

export const reword = ({ code }: ApplicationMessage): void => void changed.add(code);

/** Keeps what the bank is to say from now on, new or not. */
export function maintain(message: ApplicationMessage): void {
  const known = applicationMessages.find(({ code, locale }) => code === message.code && locale === message.locale);
  if (known) Object.assign(known, message);
  else applicationMessages.push(message);
  reword(message);
}

/** What a refusal says now. Staff find each text that somebody has met; those of the code "PERN_COM" are for whoever builds a screen. */
export function worded(message: ServerMessage): ServerMessage {
  const { code, detail } = message;
  if (!code || !detail || code.startsWith("PERN_COM")) return message;
  const known = applicationMessages.find((one) => one.code === code && one.locale === "en");
  if (!known) applicationMessages.push(said(code, detail));
  return known && changed.has(code) ? { ...message, detail: known.message } : message;
}
