import { randomInt, randomUUID } from "node:crypto";
import { codes } from "../server/factor";
import { stored } from "../server/state";

/** The text of each captcha's picture, by its session. */
export const captchas = stored(() => new Map<string, string>());

const letters = "ACEFHKLMNPRTUVXY3479";

/** Opens a captcha's session. Its text stands with the codes, for those who can't read pictures. */
export function newCaptcha(): string {
  const reference = randomUUID();
  const code = Array.from({ length: 5 }, () => letters[randomInt(letters.length)]).join("");
  captchas.set(reference, code);
  codes.unshift({ reference, to: "visitor", purpose: "captcha", code, at: Date.now() });
  return reference;
}

/** Whether the picture was read right. A captcha can be tried once. */
export function checkCaptcha(id: string, typed: string): boolean {
  const right = captchas.get(id) === typed.trim().toUpperCase();
  captchas.delete(id);
  return right;
}
