import { askUser } from "@/base-models/questions";
import type { Answer, Request } from "@/base-models/request";
import { nls } from "@/resources/nls/service-base";
import type { Outcome } from "./outcome";
import { lookedUp, type Reply } from "./reply";
import { state } from "./state";

/**
 * What a write does, whatever record it is about: a payment that is made anew has another number. Nothing where it does no harm when it
 * happens twice, as what is replaced or deleted.
 */
export const deedOf = ({
  type = "GET",
  url,
  onlyAsks = ["GET", "PUT", "DELETE"].includes(type),
  repeatable = onlyAsks,
}: Omit<Request, "data">): string => (repeatable ? "" : `${type} ${url.replace(/^\//, "").replace(/\{\w+\}|[^/?&=]*\d[^/?&=]*/g, "*")}`);

const key = "may-be-done";

/**
 * The writes that may have been carried out though no answer said so, by the place where each was noted. They outlast the page, not its user's
 * session. What they were can't be read from it.
 */
const noted = (): Record<string, string> => JSON.parse(sessionStorage.getItem(key) ?? "{}");
const keep = (writes: Record<string, string>) =>
  Object.keys(writes).length ? sessionStorage.setItem(key, JSON.stringify(writes)) : sessionStorage.removeItem(key);
const forget = (places: readonly string[]) =>
  keep(Object.fromEntries(Object.entries(noted()).filter(([place]) => !places.includes(place))));

/** How a deed is noted: a number that tells neither it nor its user, and that another user's has not. */
export const markOfDeed = (deed: string): string =>
  deed && `${[...`${state.userName} ${deed}`].reduce((sum, sign) => Math.imul(sum ^ sign.codePointAt(0)!, 16_777_619), 2_166_136_261)}`;

/** Where the last answer was lost, the same may have been done already. Then only the user can say whether it is to be done again. */
export async function mayBeSent(marks: readonly string[], toLookUp: string, inDoubt?: string): Promise<boolean> {
  const earlier = Object.entries(noted()).filter(([place, mark]) => marks.includes(mark) && !state.leaving.has(place));
  if (!earlier.length) return true;
  const again = await (inDoubt ? askUser(nls.sendAgain, inDoubt) : askUser(nls.sendAgain, nls.mayBeDone, { toLookUp }));
  if (again) forget(earlier.map(([place]) => place));
  return again;
}

/** The user has gone elsewhere. Who does the same there is asked, also while the first is still on its way. */
export const leaveWrites = (): void => state.leaving?.clear();

/** Notes writes before they leave, as the page may be gone before their answer comes. Returns what takes their outcomes. */
export function noteLeaving(marks: readonly string[]): (outcomes: readonly Outcome[]) => void {
  if (!marks.some(Boolean)) return () => {};
  const places = marks.map(() => Math.random().toString(36).slice(2));
  keep({ ...noted(), ...Object.fromEntries(places.map((place, at) => [place, marks[at]!]).filter(([, mark]) => mark)) });
  for (const place of places) state.leaving.add(place);
  return (outcomes) => {
    for (const place of places) state.leaving.delete(place);
    forget(places.filter((_, at) => outcomes[at] !== "unknown"));
  };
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
