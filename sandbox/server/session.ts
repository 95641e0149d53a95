import { randomBytes } from "node:crypto";
import type { User } from "../data/users";
import { now } from "./clock";
import { Refusal } from "./refusal";
import { stored } from "./state";

export interface Session {
  id: string;
  /** Nobody in a visitor's session. */
  user?: User;
  /** The request tokens that were given out and not yet used. */
  tokens: Set<string>;
  opened: string;
  /** Where the user is, as session lists name it. */
  channel: string;
  lastCall: number;
  /** The same by the bank's clock. */
  lastUsed: string;
  ended?: keyof typeof ends;
  /** What the help desk sees of a customer: a session within this one, for the calls that bear its id as their key. */
  helpDesk?: Session;
  /** The session of the help desk that this one lasts within. */
  within?: Session;
}

const idleTime = 15 * 60_000;

/** How a call of an ended session is answered. After 419 the user is asked to sign in again, after 420 the page falls silent. */
const ends = {
  expired: [419, "Your session has expired."],
  replaced: [419, "You have signed in elsewhere."],
  closed: [420, "You have signed out."],
  left: [419, "The customer's screens were closed, or another customer's were opened."],
  barred: [419, "The bank has ended your access. Please contact your branch."],
} as const;

/** What a browser brings with its cookie. A resource may open another session in it, or end the one there is. */
export interface Visit {
  session?: Session;
}

export const sessions = stored(() => new Map<string, Session>());

/** One after the other: the next ends the one before. */
export const sessionsOf = (user: User): Session[] => [...sessions.values()].filter((session) => session.user === user);

/** By what a user is told of a session: its whole id would open it. */
export const shortId = ({ id }: Session): string => id.slice(0, 8);

const channelOf = (agent: string) => (agent.includes("quma-mobile") ? "MOBILEAPP" : /Mobi/.test(agent) ? "MOBILEBROW" : "WEBBROW");

const newSession = (user?: User, agent = ""): Session => ({
  id: randomBytes(18).toString("base64url"),
  user,
  tokens: new Set(),
  opened: now().toISOString(),
  channel: channelOf(agent),
  lastCall: Date.now(),
  lastUsed: now().toISOString(),
});

export function openSession(user?: User, agent?: string | null): Session {
  // Developers who try out the same sandbox need the same users at once.
  if (user && !process.env.BANK_PARALLEL) for (const other of sessionsOf(user)) other.ended ??= "replaced";
  const session = newSession(user, agent ?? "");
  if (user) {
    user.lastLoginTime = user.presentLoginTime ?? user.lastLoginTime;
    user.presentLoginTime = session.opened;
  }
  sessions.set(session.id, session);
  return session;
}

/** Lets the help desk see a customer's screens. Returns the key that its calls have to bear. */
export function lookAs(user: User, within: Session): string {
  within.helpDesk = { ...newSession(user), tokens: within.tokens, within };
  return within.helpDesk.id;
}

/** The session that a call belongs to, by the browser's own and the key that it bears. With a key that holds no longer it is nobody's, and has ended. */
export function sessionFor(own: Session | undefined, key: string | null | undefined): Session | undefined {
  if (!own || !key) return own;
  return own.helpDesk?.id === key ? own.helpDesk : { ...own, user: undefined, within: own, ended: "left" };
}

/** The browser's own session. */
export const ownSession = (session: Session): Session => session.within ?? session;

/** Refuses a call of a session that has ended, be it now from being left alone. */
export function checkOpen(any: Session): void {
  const session = ownSession(any);
  if (Date.now() - session.lastCall > idleTime) session.ended ??= "expired";
  const ended = session.ended ?? any.ended;
  if (ended) {
    const [status, detail] = ends[ended];
    throw new Refusal(status, { code: `PERN_SES_0${status}`, detail, type: "ERROR" });
  }
  session.lastCall = Date.now();
  session.lastUsed = now().toISOString();
}

/** Fresh request tokens, as the "x-nonce" header carries them. */
export function newTokens(session: Session, count = 1): string {
  const nonce = Array.from({ length: count }, () => randomBytes(12).toString("base64url"));
  for (const token of nonce) session.tokens.add(token);
  return JSON.stringify({ nonce });
}

/** Uses a token up. One that was used or made up is refused. Only reads may come without: images and links have none. */
export function takeToken({ tokens }: Session, token: string | null, method: string): void {
  if (token ? !tokens.delete(token) : method !== "GET")
    throw new Refusal(403, { code: "PERN_SEC_0001", detail: "The request's token is missing, used or unknown.", type: "ERROR" });
}

/** Ends every session as if nobody had done anything for long. */
export function expireSessions(): void {
  for (const session of sessions.values()) session.ended ??= "expired";
}
