import { runInAction, toJS } from "mobx";
import { isLoadingAnew, keepForReload, keptForReload } from "@/base-models/page";
import { tellWindows } from "@/base-models/session/tell-windows";
import { type KeptRow, keptRows, reopenRows } from "@/framework/elements/api/fields/open-rows";

/** Where an applicant is, for a page that loads anew: another language does that to it, and what he has changed in another window. */
export interface Place {
  /** The page of the journey, and its open section. */
  at: number;
  section?: string;
  /** The page to which he returns once he has changed something. */
  reached?: number;
  /** What stands in the sections and isn't at the bank yet. */
  typed: Readonly<Record<string, Typed>>;
}

/** What stands in a section's fields, with the rows that are being filled in. */
interface Typed {
  entered: object;
  rows: readonly (readonly KeptRow[])[];
}

export const keepTyped = (place: Place): void => keepForReload(place);

export const keptPlace = (): Place | undefined => keptForReload() as Place | undefined;

/** What was typed doesn't stay in the browser. Until it stands in the page again, another reload would lose it. */
export function forgetTyped(): void {
  if (!isLoadingAnew()) keepForReload();
}

/**
 * What differs from what the bank was `sent`: all else is shown as the bank has it by then. Nothing where it can't be written down: a chosen file, or a
 * card's number or code, which no browser may store.
 */
export function typedIn(entered: object, sent: string): Typed | undefined {
  const known = JSON.parse(sent);
  const changed = Object.entries(toJS(entered)).filter(([name, value]) => JSON.stringify(value) !== JSON.stringify(known[name]));
  const typed = { entered: Object.fromEntries(changed), rows: keptRows(entered) };
  return mayBeWritten(typed) ? typed : undefined;
}

const mayBeWritten = (value: unknown): boolean =>
  typeof value !== "object" ||
  value === null ||
  (!(value instanceof File) &&
    Object.entries(value).every(([name, content]) => !(content && /^(cardId|aanNumber|cvv)$/.test(name)) && mayBeWritten(content)));

export const typeAgain = (entered: object, { entered: typed, rows }: Typed): void =>
  runInAction(() => {
    Object.assign(entered, typed);
    reopenRows(entered, rows);
  });

const savedKey = "application-saved";
/** How long, in milliseconds, nothing is typed before a page may load anew. */
const pause = 1500;

/** Lets the browser's other windows know that the bank has something new of an application. */
export const tellSaved = (submissionId: string): void => tellWindows(savedKey, submissionId);

/**
 * Runs when another window has kept something of an application. Returns what ends that.
 * Keys that are pressed while a page loads anew are lost: whoever is typing here pauses first, or leaves the field.
 */
export function onSavedElsewhere(run: (submissionId: string) => void): () => void {
  const ended = new AbortController();
  const { signal } = ended;
  let saved: string | undefined;
  let typedAt = 0;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const tell = () => {
    if (saved && !signal.aborted) run(saved);
    saved = undefined;
  };
  const tellAtPause = () => {
    clearTimeout(waiting);
    const left = typedAt + pause - Date.now();
    if (left > 0) waiting = setTimeout(tell, left);
    else tell();
  };
  const hear = ({ key, newValue }: StorageEvent) => {
    if (key !== savedKey || !newValue) return;
    saved = newValue;
    tellAtPause();
  };
  const type = () => {
    typedAt = Date.now();
    if (saved) tellAtPause();
  };
  addEventListener("storage", hear, { signal });
  addEventListener("input", type, { signal });
  addEventListener("focusout", tell, { signal });
  return () => ended.abort();
}
