import { randomInt, randomUUID } from "node:crypto";
import { codes } from "../server/factor";
import { refuse } from "../server/refusal";
import { openSession, type Session, type Visit } from "../server/session";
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

/** Visitors who have read a captcha and not yet asked for what it stands before. */
const readers = stored(() => new Set<Session>());

export function admitReader(visit: Visit): void {
  visit.session ??= openSession();
  readers.add(visit.session);
}

/** Each call that tells something of a customer, or has a code sent, needs a captcha of its own. */
export function takeReader({ session }: Visit): void {
  if (!session || !readers.delete(session)) refuse("PERN_CAP_0002", "Read the captcha first.");
}
