import { askUser } from "@/base-models/questions";
import type { Answer, Request, Value } from "@/base-models/request";
import { heldLocks, holdLock } from "@/base-models/session/window-locks";
import { nls } from "@/resources/nls/service-base";
import type { AddressValues } from "./address";
import type { Outcome } from "./outcome";
import { lookedUp, notSent, type Reply } from "./reply";
import { state } from "./state";

/**
 * Identifies a write: `call` is what it does, and `about` says whom or what it concerns, e.g. a card. `about` is empty if the write doesn't
 * say so.
 */
export interface WriteKey {
  call: string;
  about: string;
}

/**
 * Placeholders for something that lasts, such as a card. Other placeholders may be for something that was prepared for this write alone,
 * with a new number each time.
 */
const lastingKeys =
  /\{(\w*(?:acc|account|card|goal|wallet|biller|user|party|transaction|task|service|bill|lc|structure)(?:Id|No|Num|Name)?)\}/gi;

/** Returns what identifies a write. Undefined if it does no harm to carry it out twice, as with a replacement or a deletion. */
export function writeKeyOf(
  { type = "GET", url, dedupeKey = [], readOnly = ["GET", "PUT", "DELETE"].includes(type), repeatable = readOnly }: Omit<Request, "data">,
  values: AddressValues = {},
): WriteKey | undefined {
  if (repeatable) return undefined;
  const things: Value[] = [...url.matchAll(lastingKeys)].map(([, name]) => values[name!]);
  return {
    call: `${type} ${url.replace(/^\//, "").replace(/\{\w+\}|[^/?&=]*\d[^/?&=]*/g, "*")}`,
    about: things.concat(dedupeKey).filter(Boolean).join(" "),
  };
}

const key = "may-be-done";

/** True for the bank's staff. Customers have a number that only they and the bank know; staff have nothing of that kind. */
const isStaff = () => !!state.userName && !state.party;

/**
 * Returns a hash that is so short that many texts share it. It includes the user's customer number. So another user can't find out from it
 * what was done, even if they know the user's name and all of the app's calls. For the bank's staff it's shorter still.
 */
const shortOf = (text: string): number =>
  [...`${state.userName} ${state.party} ${text}`].reduce(
    (sum, sign) => Math.imul(sum ^ sign.codePointAt(0)!, 16_777_619),
    2_166_136_261,
  ) >>> (isStaff() ? 28 : 24);

const ownPlaces = () => `${key}-${shortOf("")}-`;

/**
 * Returns the storage for notes about writes that may have been carried out without a response that says so. Each note has its own key, as
 * several windows write at once. Those of a signed-in user stay until they are settled, also for other windows and after other users have
 * signed in. Those of a visitor stay in this window, as the next visitor may be another person.
 */
const notes = (): Storage => (state.userName ? localStorage : sessionStorage);
const placesIn = (storage: Storage, start: string) => Object.keys(storage).filter((place) => place.startsWith(start));

const today = () => Math.floor(Date.now() / 86_400_000);

/**
 * Returns the note for a write, with the current day. For the bank's staff it has only one hash: two together would match very few writes.
 */
function markOf({ call, about }: WriteKey): string {
  const whole = shortOf(`${call} ${about}`);
  return (isStaff() ? [whole, "", today()] : [shortOf(call), about && whole, today()]).join(".");
}

/** True if two notes may be about the same write. That's also the case if one of them doesn't say whom or what it concerns. */
function isSame(mark: string, other: string): boolean {
  const [call, about] = mark.split(".");
  const [otherCall, otherAbout] = other.split(".");
  return call === otherCall && (!about || !otherAbout || about === otherAbout);
}

/**
 * Checks before a write whether the same may have been carried out already, without the user having seen the outcome. If the response was
 * lost and the bank knows the outcome, that is returned in place of a response. Otherwise the user is asked whether to send it again, and
 * this fails if they decline. Undefined if the write is to be sent.
 */
export async function doneBefore(
  deeds: readonly (WriteKey | undefined)[],
  { findOutcome, unknownText }: Partial<Request>,
): Promise<Known | undefined> {
  const marks = deeds.flatMap((deed) => (deed ? markOf(deed) : []));
  if (!marks.length) return undefined;
  const isAsked = (mark: string) => marks.some((own) => isSame(own, mark));
  const unseen = state.unseen.filter(isAsked);
  if (unseen.length) {
    if (!(await askUser(nls.sendAgain, nls.doneMeanwhile))) throw notSent();
    state.unseen = state.unseen.filter((mark) => !unseen.includes(mark));
  }
  const storage = notes();
  const earlier = placesIn(storage, ownPlaces()).filter((place) => !state.leaving.has(place) && isAsked(storage.getItem(place) ?? ""));
  if (!earlier.length) return undefined;
  const found = await lookedUp(lost, findOutcome);
  const toLookUp = deeds.find(Boolean)!.call;
  if (!found.ok && !(await (unknownText ? askUser(nls.sendAgain, unknownText) : askUser(nls.sendAgain, nls.mayBeDone, { toLookUp }))))
    throw notSent();
  for (const place of earlier) storage.removeItem(place);
  return found.ok ? found : undefined;
}

type Known = Reply & { ok: boolean };

/** The result of a call whose response never arrived. */
const lost: Known = { status: 0, ok: false, outcome: "unknown", statusText: "error", getResponseHeader: () => null };

/**
 * Called when the user has left the screen. Repeating one of its writes elsewhere needs confirmation, even while the first is still
 * pending.
 */
export const leaveWrites = (): void => state.leaving?.clear();

/** The lock that a window holds while the bank has yet to answer a write that mustn't be repeated unasked. */
const lock = "on-its-way";

/** True if a write is pending, in this window or another one, or if its outcome isn't on this window's screen yet. */
export async function isWriting(): Promise<boolean> {
  return state.writes.size + state.onTheirWay.size > 0 || (await heldLocks()).includes(lock);
}

/** Continues once the window is visible, as the user sees a response only then. */
function onceSeen(goOn: () => void): void {
  if (document.visibilityState === "hidden") document.addEventListener("visibilitychange", () => onceSeen(goOn), { once: true });
  else goOn();
}

/**
 * Notes writes whose outcome the user hasn't seen, as they had left before the screen could show it. Repeating one of them needs
 * confirmation.
 */
export const missed = (made: readonly string[] = []): void => void state.unseen.push(...made);

/**
 * Notes an action that the user has started with a button. Its writes can't be repeated without a question until it has ended, as only then
 * is their outcome on the screen.
 */
export const noteAction = (action: unknown): void => void state.dealings.actions.push(Promise.resolve(action));

/**
 * Notes writes before they are sent, as the page may be gone before the response comes. Returns a function that takes their outcomes.
 * `isOpen`: the bank hasn't carried them out yet, and asks about a second one itself.
 */
export function noteLeaving(deeds: readonly (WriteKey | undefined)[]): (outcomes: readonly Outcome[], isOpen: boolean) => void {
  const storage = notes();
  const { made, actions } = state.dealings;
  const answered = deeds.some(Boolean) ? holdLock(lock) : undefined;
  const noted = deeds.map((deed) => deed && { place: ownPlaces() + Math.random().toString(36).slice(2), mark: markOf(deed) });
  for (const note of noted) {
    if (!note) continue;
    storage.setItem(note.place, note.mark);
    state.leaving.add(note.place);
    state.onTheirWay.add(note.place);
  }
  return (outcomes, isOpen) => {
    answered?.();
    for (const [at, note] of noted.entries()) {
      if (!note) continue;
      const settle = () => {
        state.leaving.delete(note.place);
        const isHeard = state.onTheirWay.delete(note.place);
        if (outcomes[at] === "refused" || (isHeard && outcomes[at] === "made")) storage.removeItem(note.place);
        // Restores the note, which a window that has sent the same in the meantime may have removed.
        else if (isHeard) storage.setItem(note.place, note.mark);
      };
      if (outcomes[at] !== "made" || isOpen) settle();
      else {
        (state.leaving.has(note.place) ? made : state.unseen).push(note.mark);
        // The screen may read more before it shows the outcome. Until then, a user who reloads and does the same again is asked.
        Promise.allSettled(actions).then(() => onceSeen(settle));
      }
    }
  };
}

/** Called when the user signs out, and won't see the outcome of pending writes. Their notes stay, unless the bank refuses them. */
export const leaveUnanswered = (): void => state.onTheirWay?.clear();

/** Removes notes that are a week old. By then, the bank's records have long shown the outcome. */
export function forgetOldWrites(): void {
  for (const place of placesIn(localStorage, key)) {
    const day = Number(localStorage.getItem(place)?.split(".")[2]);
    if (!(day > today() - 7)) localStorage.removeItem(place);
  }
}

/** True if the bank itself says that a record doesn't exist. Other servers that respond in its place don't send one of the bank's codes. */
const isGone = ({ status, responseJSON }: Pick<Reply, "status" | "responseJSON">): boolean =>
  status === 404 && /^\S+$/.test(responseJSON?.message?.code ?? "");

/**
 * Checks whether a record is gone after the response to its deletion was lost, also if the bank refuses the next try. If it's gone, the
 * deletion has succeeded.
 */
export async function lookedFor(reply: Reply & { ok: boolean }, path: string, read: () => Promise<Answer>): Promise<typeof reply> {
  const wasLost = state.removals.delete(path);
  if (reply.outcome === "made" || (reply.outcome === "refused" && !wasLost)) return reply;
  const found = await lookedUp(reply, async () =>
    isGone(reply) || (await read().then(() => false, isGone)) ? { status: { result: "SUCCESSFUL" } } : undefined,
  );
  if (!found.ok) state.removals.add(path);
  return found;
}
