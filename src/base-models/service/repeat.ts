import { askUser } from "@/base-models/questions";
import type { Answer, Request, Value } from "@/base-models/request";
import { heldLocks, holdLock } from "@/base-models/window-locks";
import { nls } from "@/resources/nls/service-base";
import type { AddressValues } from "./address";
import type { Outcome } from "./outcome";
import { lookedUp, notSent, type Reply } from "./reply";
import { state } from "./state";

/** What a write does, whatever record it is about, and for whom or to what, where it says so. */
export interface WriteKey {
  call: string;
  about: string;
}

/** The places of an address that name what lasts, such as a card. What is made ready for the write alone has another number each time. */
const lastingKeys =
  /\{(\w*(?:acc|account|card|goal|wallet|biller|user|party|transaction|task|service|bill|lc|structure)(?:Id|No|Num|Name)?)\}/gi;

/** What a write does. Nothing where it does no harm when it happens twice, as what is replaced or deleted. */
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

/** The bank tells them nothing that others don't know, as it tells its customers their number. */
const isStaff = () => !!state.userName && !state.party;

/**
 * A number so short that many texts have the same. Into it goes what the bank tells its user alone: nobody else learns a deed from it, though he
 * knows all of the app's calls and the user's name. That of the bank's staff is still shorter.
 */
const shortOf = (text: string): number =>
  [...`${state.userName} ${state.party} ${text}`].reduce(
    (sum, sign) => Math.imul(sum ^ sign.codePointAt(0)!, 16_777_619),
    2_166_136_261,
  ) >>> (isStaff() ? 28 : 24);

const ownPlaces = () => `${key}-${shortOf("")}-`;

/**
 * Where writes are noted that may have been carried out though no answer said so, each at a place of its own: several windows do it at once. A
 * customer finds his there until they are settled, also in another window and after others have signed in; nobody knows who the next visitor is.
 */
const notes = (): Storage => (state.userName ? localStorage : sessionStorage);
const placesIn = (storage: Storage, start: string) => Object.keys(storage).filter((place) => place.startsWith(start));

const today = () => Math.floor(Date.now() / 86_400_000);

/** How a deed is noted, with the day. Of the staff's one number has to do: two would be those of a few deeds alone. */
function markOf({ call, about }: WriteKey): string {
  const whole = shortOf(`${call} ${about}`);
  return (isStaff() ? [whole, "", today()] : [shortOf(call), about && whole, today()]).join(".");
}

/** Where one of them doesn't say what it is about, it may be the same. */
function isSame(mark: string, other: string): boolean {
  const [call, about] = mark.split(".");
  const [otherCall, otherAbout] = other.split(".");
  return call === otherCall && (!about || !otherAbout || about === otherAbout);
}

/**
 * Where the last answer was lost, the same may have been done already. If the bank knows, its word comes in place of an answer; else only the user
 * can say whether it is to be done again.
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

/** The answer that never came. */
const lost: Known = { status: 0, ok: false, outcome: "unknown", statusText: "error", getResponseHeader: () => null };

/** The user has gone elsewhere. Whoever does the same there is asked, also while the first is still on its way. */
export const leaveWrites = (): void => state.leaving?.clear();

/** Held by each window while the bank has yet to answer something that must not happen twice unasked. */
const lock = "on-its-way";

/** Whether the bank has yet to answer something that it was to do, also for another window. */
export async function isWriting(): Promise<boolean> {
  return state.writes.size + state.onTheirWay.size > 0 || (await heldLocks()).includes(lock);
}

/** An answer is seen once its window is. */
function onceSeen(goOn: () => void): void {
  if (document.visibilityState === "hidden") document.addEventListener("visibilitychange", () => onceSeen(goOn), { once: true });
  else goOn();
}

/** Their user had left when the screen was about to show what has become of its writes: whoever sends the same is asked. */
export const missed = (made: readonly string[] = []): void => void state.unseen.push(...made);

/** Notes what a button has started. Its writes can't be repeated without a question until it has ended: only then is their outcome on the screen. */
export const noteAction = (action: unknown): void => void state.dealings.actions.push(Promise.resolve(action));

/**
 * Notes writes before they are sent, as the page may be gone before the response comes. Returns a function that takes their outcomes. `isOpen`: the
 * bank hasn't carried them out yet, and asks about a second one itself.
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
        else if (isHeard) storage.setItem(note.place, note.mark); // whoever has sent the same meanwhile knew nothing of this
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

/** The user signs out. What became of writes that are still on their way he won't hear: unless the bank refuses them, they stay noted. */
export const leaveUnanswered = (): void => state.onTheirWay?.clear();

/** After a week the bank's records have long told its user what became of a write. */
export function forgetOldWrites(): void {
  for (const place of placesIn(localStorage, key)) {
    const day = Number(localStorage.getItem(place)?.split(".")[2]);
    if (!(day > today() - 7)) localStorage.removeItem(place);
  }
}

/** Only the bank itself can say so: what else may answer in its place gives no code of the bank's. */
const isGone = ({ status, responseJSON }: Pick<Reply, "status" | "responseJSON">): boolean =>
  status === 404 && /^\S+$/.test(responseJSON?.message?.code ?? "");

/**
 * Where the answer to a deletion was lost, reads what was to be deleted, also when the bank refuses the next try: what it no longer has was
 * deleted before.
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
