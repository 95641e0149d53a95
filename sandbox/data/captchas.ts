import { randomInt, randomUUID } from "node:crypto";
import { codes } from "../server/factor";
import { refuse } from "../server/refusal";
import { openSession, type Session, type Visit } from "../server/session";
import { stored } from "../server/state";

/** The text of each captcha's picture, by its session. */
export const captchas = stored(() => new Map<string, string>());

const letters = "ACEFHKLMNPRTUVXY3479";

/** Creates a captcha and returns its reference. Its text is also on `/sandbox/codes`, for those who can't read pictures. */
export function newCaptcha(): string {
  const reference = randomUUID();
  const code = Array.from({ length: 5 }, () => letters[randomInt(letters.length)]).join("");
  captchas.set(reference, code);
  codes.unshift({ reference, to: "visitor", purpose: "captcha", code, at: Date.now() });
  return reference;
}

/** True if the captcha was typed correctly. Each captcha can be tried only once. */
export function checkCaptcha(id: string, typed: string): boolean {
  const right = captchas.get(id) === typed.trim().toUpperCase();
  captchas.delete(id);
  return right;
}

/** Visitors who have solved a captcha and haven't made the request that needs it yet. */
const readers = stored(() => new Set<Session>());

export function admitReader(visit: Visit): void {
  visit.session ??= openSession();
  readers.add(visit.session);
}

/**
 * Refuses visitors who haven't solved a captcha for this request. Each request that reveals something about a customer, or has a code sent,
 * needs a new one.
 */
export function takeReader({ session }: Visit): void {
  if (!session || !readers.delete(session)) refuse("PERN_CAP_0002", "Read the captcha first.");
}
