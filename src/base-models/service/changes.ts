import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { inOwnWords } from "./reply";
import { asSeen, forgetReads } from "./sharing";
import { state } from "./state";

/** A form has its record: what it reads from now on, until the function that this returns is called, isn't what its user changes. */
export const keepSeen = (): (() => void) => state.seen?.keep() ?? (() => {});

/** A review is sent: what it has read itself isn't what its user has changed. */
export const restoreSeen = (): void => state.seen?.restore();

type Held = object | false | "" | null | undefined;

/**
 * Whether what is sent would undo what somebody else has changed since the user has seen it. `held` reads what the bank holds in the place of what
 * is sent.
 */
export async function isOvertaken(sent: object, held: () => Held | Promise<Held>): Promise<boolean> {
  const seen = await unlessFailed(() => asSeen(held));
  if (!seen) return false;
  forgetReads();
  const seeAgain = keepSeen(); // the user hasn't seen what only this reads: his next try would undo it
  const present = (await unlessFailed(held, seen)) || {};
  seeAgain();
  const [before, now, then] = [seen, present, sent].map(memberTexts);
  return Object.keys(sent).some((name) => before![name] !== now![name] && then![name] !== now![name]);
}

/**
 * Refuses to undo what somebody else has changed. The bank does so only where a record is read and written at one address. A page that has shown the
 * record all the while reads it anew by `showAnew`.
 */
export async function checkUnchanged(sent: object, held: Parameters<typeof isOvertaken>[1], showAnew?: () => unknown): Promise<void> {
  if (!(await isOvertaken(sent, held))) return;
  const failed = new FailedCall(412, inOwnWords(showAnew ? "changedShown" : "changed"));
  showMessages(failed);
  await showAnew?.();
  throw failed;
}

const memberTexts = (record: object): Record<string, string> =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, textOf(value)]));

/** What is empty may be missing. */
function textOf(value: unknown): string {
  if (typeof value !== "object" || value === null) return JSON.stringify(value || undefined) ?? "";
  const members = Object.entries(memberTexts(value)).filter(([, text]) => text);
  return members.length ? `{${members.sort()}}` : "";
}
