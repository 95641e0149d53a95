import { runInAction, toJS } from "mobx";
import { isLoadingAnew, keepForReload, keptForReload } from "@/base-models/page";
import { tellWindows } from "@/base-models/session/tell-windows";
import { type KeptRow, keptRows, reopenRows } from "@/framework/elements/api/fields/open-rows";

/**
 * The applicant's position and entries, which are saved when the page is reloaded. This happens if the language is changed, or if the
 * application is changed in another window.
 */
export interface Place {
  /** Index of the journey's page. `section` is the key of the open section. */
  at: number;
  section?: string;
  /** Index of the page to which the applicant returns after a change. */
  reached?: number;
  /** Entries that aren't at the bank yet, by the section's key. */
  typed: Readonly<Record<string, Typed>>;
}

/** The entries in a section, with the rows that are being edited. */
interface Typed {
  entered: object;
  rows: readonly (readonly KeptRow[])[];
}

export const keepTyped = (place: Place): void => keepForReload(place);

export const keptPlace = (): Place | undefined => keptForReload() as Place | undefined;

/** Removes the saved entries from the browser. If the page is already being reloaded, they stay for the next page. */
export function forgetTyped(): void {
  if (!isLoadingAnew()) keepForReload();
}

/**
 * Returns the entries that differ from `sent`, which the bank already has. Undefined if they can't be saved in the browser, because they
 * contain a file, or the number or security code of a card.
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
/** How long typing must have stopped before the page can be reloaded, in ms. */
const pause = 1500;

/** Informs the browser's other windows that an application was saved. */
export const tellSaved = (submissionId: string): void => tellWindows(savedKey, submissionId);

/**
 * Calls `run` after another window has saved something in an application. Returns a function that ends this.
 * If the user is typing, `run` is called once they pause or leave the field, as keys that are pressed during a reload are lost.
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
