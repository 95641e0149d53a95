import { unlessFailed } from "@/base-models/calls/unless-failed";
import { isObject, type Members } from "@/base-models/members";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { inOwnWords } from "./reply";
import { clearReadCache } from "./sharing";
import { state } from "./state";

/**
 * The record as it was when a form started, and how to read it again. A review that is opened with it, `{ data, baseline }`, is neither
 * shown nor sent if another user has changed the record since.
 */
export interface Baseline<T = unknown> {
  record: T;
  read: () => T | Promise<T>;
  /** Converts the record to the form in which it is sent, if that differs from the one in which it is read. */
  as?(record: T): unknown;
  /** Reads what the bank currently stores in place of what is sent, if that isn't the record itself. */
  present?: () => unknown;
}

/** The parameters by which a review notices another user's changes, with the data that it sends. */
export interface ConflictCheck {
  data?: object;
  baseline?: Baseline;
  /**
   * Restarts the form, or opens the page that shows the record. Returns something, such as a promise, if the user then sees the current
   * record.
   */
  onConflict?: () => unknown;
}

export const baselineOf = <T>(record: T, read: Baseline<T>["read"], as?: Baseline<T>["as"]): Baseline<T> => ({
  record: copyOf(record),
  read,
  as,
});

/** Reads a record that is about to be changed. */
export const readBaseline = async <T>(read: () => Promise<T>): Promise<Baseline<T>> => baselineOf(await read(), read);

/**
 * Returns true if `sent` would undo what another user has changed since the form started. Only differences in members that are sent count,
 * as others may change by themselves. Without `sent`, the whole record is compared. If the bank already stores what is sent, there is no
 * conflict: the response to an earlier try may have been lost.
 */
export async function hasConflict({ record, read, as, present = read }: Baseline, sent?: object): Promise<boolean> {
  clearReadCache();
  const now = await unlessFailed(read, record);
  const [before, after] = as ? [await as(record), await as(now)] : [record, now];
  const names = sent && new Set(namesIn(sent));
  const ways = differing(before, after).filter((way) => !names || !way.length || way.some((name) => names.has(name)));
  /**
   * True if a member is sent as the bank stores it now. That's so for everything the maker leaves unchanged in a request that was sent
   * back, as its form starts with the current record.
   */
  const isSent = (name = "") => {
    const [own, theirs] = [sent, after] as [Members, Members];
    return name in own && !differing(own[name], theirs[name]).length;
  };
  if (as && sent && isObject(after) ? ways.every(([name]) => isSent(name)) : !ways.length) return false;
  return !sent || !isThere(present === read ? now : await unlessFailed(present), sent);
}

/**
 * Refuses to undo another user's changes. A page that still shows the old record reloads it with `anew`. The versions read for this
 * comparison are sent with the change.
 */
export async function checkConflict(began: Baseline, sent: object | undefined, anew?: ConflictCheck["onConflict"]): Promise<void> {
  state.dealings.versions.clear();
  if (await hasConflict(began, sent)) await refuseConflict(anew);
}

/**
 * Reports a conflict and fails, in the bank's words if it was the bank that refused. If the maker was editing a request that was sent back,
 * the page that `anew` opens continues with that request.
 */
export async function refuseConflict(anew: ConflictCheck["onConflict"], refused?: FailedCall): Promise<never> {
  const { replaces } = state.dealings;
  if (replaces) replaces.overtaken = true;
  const shown = anew?.();
  const failed = refused ?? new FailedCall(412, inOwnWords(shown ? "changedShown" : "changed"));
  showMessages(failed); // only now, as another page closes earlier messages
  await shown;
  if (replaces) replaces.overtaken = false;
  throw failed;
}

/**
 * Looks for another user's changes before a review is opened. For a request that was sent back, the record is compared with the one from
 * which the request was first made.
 */
export async function checkBaseline({ baseline, data, onConflict }: ConflictCheck): Promise<void> {
  if (baseline) await checkConflict({ ...baseline, record: state.dealings.replaces?.began ?? baseline.record }, data, onConflict);
}

/**
 * Called when the maker of a request that was sent back chooses another record, or when the form restarts: the record from which the
 * request was first made no longer matters.
 */
export function beginElsewhere(): void {
  const { replaces } = state.dealings;
  if (replaces) replaces.began = undefined;
}

/**
 * Looks for another user's changes again when a review is sent. Without a baseline, the versions from before the review are sent, as it may
 * have read newer ones.
 */
export async function checkOnceMore(review: ConflictCheck = {}): Promise<void> {
  if (!review.baseline) state.dealings.versions.restore();
  await checkBaseline(review);
}

/** Returns the members of a record. For a whole response, it leaves out `status`, which is new each time. */
const membersOf = (value: Members): [string, unknown][] =>
  Object.entries(value).filter(
    ([name, one]) => typeof one !== "function" && !("getResponseStatus" in value && name === "status" && isObject(one)),
  );

const namesIn = (value: unknown): string[] => (isObject(value) ? membersOf(value).flatMap(([name, one]) => [name, ...namesIn(one)]) : []);

/** Returns the paths to the members by which two records differ. Empty and missing values count as equal. */
function differing(one: unknown, other: unknown, way: readonly string[] = []): (readonly string[])[] {
  if (!isObject(one) && !isObject(other)) return (one || undefined) === (other || undefined) ? [] : [way];
  const [before, now] = [one, other].map((value) => (isObject(value) ? Object.fromEntries(membersOf(value)) : {})) as [Members, Members];
  return Object.keys({ ...before, ...now }).flatMap((name) => differing(before[name], now[name], [...way, name]));
}

const isThere = (held: unknown, sent: object) =>
  isObject(held) && Object.entries(sent).every(([name, value]) => !differing(value, held[name]).length);

/** Copies a record, as fields change the original. */
function copyOf<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copyOf) as T;
  return isObject(value) ? (Object.fromEntries(membersOf(value).map(([name, one]) => [name, copyOf(one)])) as T) : value;
}
