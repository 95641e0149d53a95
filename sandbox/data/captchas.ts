import { randomInt, randomUUID } from "node:crypto";
import { stored } from "../server/state";

/** The text of each captcha's picture, by its session. */
export const captchas = stored(() => new Map<string, string>());

const letters = "ACEFHKMNPRTUWXY34679";

export function newCaptcha(): string {
  const id = randomUUID();
  captchas.set(id, Array.from({ length: 5 }, () => letters[randomInt(letters.length)]).join(""));
  return id;
}

/** Whether the text was read right, given as "{session}:{text}". A captcha can be tried once. */
export function isCaptcha(answer: string | null): boolean {
  const [id = "", text = ""] = answer?.split(":") ?? [];
  const right = captchas.get(id) === text.trim().toUpperCase();
  captchas.delete(id);
  return right;
}
