import { runInAction, toJS } from "mobx";
import { handedOff, keepHandedOff } from "@/base-models/page";
import { type KeptRow, keptRows, reopenRows } from "@/framework/elements/api/fields/open-rows";
import type { HandOff } from "./application";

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

type Kept = HandOff & { place?: Place };

export const keepPlace = (place: Place): void => keepHandedOff({ ...handedOff(), place } satisfies Kept);

/** It is told once: what was typed doesn't stay in the browser. */
export function takePlace(): Place | undefined {
  const { place, ...others }: Kept = handedOff() ?? {};
  if (place) keepHandedOff(others);
  return place;
}

/** Nothing where it can't be written down: a chosen file, or a card's number or code, which no browser may store. */
export function typedIn(entered: object): Typed | undefined {
  const typed = { entered: toJS(entered), rows: keptRows(entered) };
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

/** Lets the browser's other windows know that the bank has something new of an application. Nothing of it is kept. */
export function tellSaved(submissionId: string): void {
  localStorage.setItem(savedKey, submissionId);
  localStorage.removeItem(savedKey);
}

/** Runs when another window has kept something of an application. Returns what ends that. */
export function onSavedElsewhere(run: (submissionId: string) => void): () => void {
  const hear = ({ key, newValue }: StorageEvent) => {
    if (key === savedKey && newValue) run(newValue);
  };
  addEventListener("storage", hear);
  return () => removeEventListener("storage", hear);
}
