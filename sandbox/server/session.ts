import { randomBytes } from "node:crypto";
import type { User } from "../data/users";
import { now } from "./clock";
import { Refusal } from "./refusal";
import { stored } from "./state";

export interface Session {
  id: string;
  /** Missing in a visitor's session. */
  user?: User;
  /** Request tokens that were given out and haven't been used yet. */
  tokens: Set<string>;
  opened: string;
  /** The user's kind of device or browser, as lists of sessions name it. */
  channel: string;
  lastCall: number;
  /** Time of the last request by the bank's clock. */
  lastUsed: string;
  ended?: keyof typeof ends;
  /** The session in which the help desk sees a customer's screens. It's part of this one, and used by requests whose key is its ID. */
  helpDesk?: Session;
  /** The help desk's own session, which this one is part of. */
  within?: Session;
}

const idleTime = 15 * 60_000;

/**
 * The responses to requests of an ended session. After status 419, the user is asked to sign in again. After 420, the page says nothing.
 */
const ends = {
  expired: [419, "Your session has expired."],
  replaced: [419, "You have logged in elsewhere."],
  closed: [420, "You have logged out."],
  left: [419, "The customer's screens were closed, or another customer's were opened."],
  barred: [419, "The bank has ended your access. Please contact your branch."],
} as const;

/** The session that belongs to the browser's cookie. A resource can open another one in its place, or end it. */
export interface Visit {
  session?: Session;
}

export const sessions = stored(() => new Map<string, Session>());

/** A user's sessions, the oldest first. Each new one ends the one before. */
export const sessionsOf = (user: User): Session[] => [...sessions.values()].filter((session) => session.user === user);

/** Names a session to its user. The whole ID would give access to it. */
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
  // Developers who share a sandbox need the same users at the same time.
  if (user && !process.env.BANK_PARALLEL) for (const other of sessionsOf(user)) other.ended ??= "replaced";
  const session = newSession(user, agent ?? "");
  if (user) {
    user.lastLoginTime = user.presentLoginTime ?? user.lastLoginTime;
    user.presentLoginTime = session.opened;
  }
  sessions.set(session.id, session);
  return session;
}

/** Lets the help desk see a customer's screens. Returns the key that its requests have to contain. */
export function lookAs(user: User, within: Session): string {
  within.helpDesk = { ...newSession(user), tokens: within.tokens, within };
  return within.helpDesk.id;
}

/**
 * The session that a request belongs to, by the browser's own session and the key in the request. If the key is no longer valid, the result
 * is an ended session without a user.
 */
export function sessionFor(own: Session | undefined, key: string | null | undefined): Session | undefined {
  if (!own || !key) return own;
  return own.helpDesk?.id === key ? own.helpDesk : { ...own, user: undefined, within: own, ended: "left" };
}

/** The browser's own session. */
export const ownSession = (session: Session): Session => session.within ?? session;

/** Refuses a request if its session has ended, or was left unused for too long. */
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

/** Creates request tokens, as text for the header `x-nonce`. */
export function newTokens(session: Session, count = 1): string {
  const nonce = Array.from({ length: count }, () => randomBytes(12).toString("base64url"));
  for (const token of nonce) session.tokens.add(token);
  return JSON.stringify({ nonce });
}

/**
 * Uses up a request token. One that was used before or is unknown is refused. Only reads can come without a token, since images and links
 * have none.
 */
export function takeToken({ tokens }: Session, token: string | null, method: string): void {
  if (token ? !tokens.delete(token) : method !== "GET")
    throw new Refusal(403, { code: "PERN_SEC_0001", detail: "The request's token is missing, used or unknown.", type: "ERROR" });
}

/** Ends every session as if it had been left unused for too long. */
export function expireSessions(): void {
  for (const session of sessions.values()) session.ended ??= "expired";
}
