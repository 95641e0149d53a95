import { unlessFailed } from "@/base-models/calls/unless-failed";
import { isObject, type Members } from "@/base-models/members";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { inOwnWords } from "./reply";
import { clearReadCache } from "./sharing";
import { state } from "./state";

/**
 * What a form began with, whatever has become of it there, and how the bank is asked for the same. A review that is opened with it, `{ data, baseline }`, is
 * neither shown nor sent once somebody else has changed the record.
 */
export interface Baseline<T = unknown> {
  record: T;
  read: () => T | Promise<T>;
  /** How it is sent, where it travels in another form than it is told. */
  as?(record: T): unknown;
  /** What the bank holds in place of what is sent, where that isn't the record. */
  present?: () => unknown;
}

/** Among the parameters of a review, beside what is sent. */
export interface ConflictCheck {
  data?: object;
  baseline?: Baseline;
  /** Has the form begin anew, or opens the page that shows the record. Where the user sees it then as it is now, that is returned. */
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
 * Whether what is sent would undo what somebody else has changed since its form began. Only differences in what is sent count: what the bank tells beside
 * that may change by itself. Without it the whole record is compared. Once the bank holds what is sent, nothing is undone: an answer may have been lost.
 */
export async function hasConflict({ record, read, as, present = read }: Baseline, sent?: object): Promise<boolean> {
  clearReadCache();
  const now = await unlessFailed(read, record);
  const [before, after] = as ? [await as(record), await as(now)] : [record, now];
  const names = sent && new Set(namesIn(sent));
  const ways = differing(before, after).filter((way) => !names || !way.length || way.some((name) => names.has(name)));
  /** Who goes on with a request that was sent back has begun with the record as it is by then: what he hasn't touched is sent so. */
  const isSent = (name = "") => {
    const [own, theirs] = [sent, after] as [Members, Members];
    return name in own && !differing(own[name], theirs[name]).length;
  };
  if (as && sent && isObject(after) ? ways.every(([name]) => isSent(name)) : !ways.length) return false;
  return !sent || !isThere(present === read ? now : await unlessFailed(present), sent);
}

/**
 * Refuses to undo what somebody else has changed. A page that has shown the record all the while reads it anew. The bank is told the versions that were
 * compared.
 */
export async function checkConflict(began: Baseline, sent: object | undefined, anew?: ConflictCheck["onConflict"]): Promise<void> {
  state.dealings.versions.clear();
  if (await hasConflict(began, sent)) await refuseConflict(anew);
}

/** Refuses what was overtaken, in the bank's words if it has said so. A page that opens for it goes on with a request that was sent back. */
export async function refuseConflict(anew: ConflictCheck["onConflict"], refused?: FailedCall): Promise<never> {
  const { replaces } = state.dealings;
  if (replaces) replaces.overtaken = true;
  const shown = anew?.();
  const failed = refused ?? new FailedCall(412, inOwnWords(shown ? "changedShown" : "changed"));
  showMessages(failed); // another page has closed what was said before
  await shown;
  if (replaces) replaces.overtaken = false;
  throw failed;
}

/** A page is opened with it. Whoever goes on with a request that was sent back began with what there was when he asked for it. */
export async function checkBaseline({ baseline, data, onConflict }: ConflictCheck): Promise<void> {
  if (baseline) await checkConflict({ ...baseline, record: state.dealings.replaces?.began ?? baseline.record }, data, onConflict);
}

/** Who goes on with a request that was sent back has chosen another record, or his form begins anew. One that is left as it was still knows. */
export function beginElsewhere(): void {
  const { replaces } = state.dealings;
  if (replaces) replaces.began = undefined;
}

/** A review is sent. Where nothing is compared, the bank is told the versions from before: the review has read others since. */
export async function checkOnceMore(review: ConflictCheck = {}): Promise<void> {
  if (!review.baseline) state.dealings.versions.restore();
  await checkBaseline(review);
}

/** Of a whole answer, what the bank says of the call itself is new each time. */
const membersOf = (value: Members): [string, unknown][] =>
  Object.entries(value).filter(
    ([name, one]) => typeof one !== "function" && !("getResponseStatus" in value && name === "status" && isObject(one)),
  );

const namesIn = (value: unknown): string[] => (isObject(value) ? membersOf(value).flatMap(([name, one]) => [name, ...namesIn(one)]) : []);

/** The ways to the members by which two records differ. What is empty may be missing. */
function differing(one: unknown, other: unknown, way: readonly string[] = []): (readonly string[])[] {
  if (!isObject(one) && !isObject(other)) return (one || undefined) === (other || undefined) ? [] : [way];
  const [before, now] = [one, other].map((value) => (isObject(value) ? Object.fromEntries(membersOf(value)) : {})) as [Members, Members];
  return Object.keys({ ...before, ...now }).flatMap((name) => differing(before[name], now[name], [...way, name]));
}

const isThere = (held: unknown, sent: object) =>
  isObject(held) && Object.entries(sent).every(([name, value]) => !differing(value, held[name]).length);

/** Fields go on with the record itself. */
function copyOf<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copyOf) as T;
  return isObject(value) ? (Object.fromEntries(membersOf(value).map(([name, one]) => [name, copyOf(one)])) as T) : value;
}
