import { isObservableArray, observable, runInAction } from "mobx";
import { Reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { isObject, isRecord, type Members } from "@/base-models/members";
import type { GoneOnWith } from "@/framework/component";
import { lose } from "../fields/concealed";

/** The parameter of a form that contains what the maker entered for a request that was sent back. */
export interface Refilled {
  refilled?: object;
}

/** Stands for a file: the ID under which the bank stores it. */
export interface KeptFile {
  keptFile: string;
}

/** Stands for a secret, such as a password, which isn't stored anywhere. */
export interface Unkept {
  typedUnseen: true;
}

/** Stands for a record that was read and edited: the arguments by which it was read, and the user's changes. */
export interface KeptReading {
  asked: unknown[];
  edited: object;
}

async function readKeptAgain(reading: Reading<object, unknown[]>, kept: unknown[] | KeptReading): Promise<void> {
  if (Array.isArray(kept)) return reading.read(...kept);
  refillForm(await reading.readValue(...kept.asked), kept.edited);
}

const isUnkept = (value: unknown): value is Unkept => isRecord(value) && value.typedUnseen === true;

const isKept = (value: unknown): value is KeptFile => isRecord(value) && typeof value.keptFile === "string";

const holdsFiles = (value: unknown): boolean => isKept(value) || (isObject(value) && Object.values(value).some(holdsFiles));

/** Returns a form's content with the files themselves in place of their IDs. */
async function withFiles(value: unknown): Promise<unknown> {
  if (isKept(value)) return (await import("../calls/contents")).readFile(value.keptFile);
  if (Array.isArray(value)) return Promise.all(value.map(withFiles));
  if (!isRecord(value)) return value;
  return Object.fromEntries(await Promise.all(Object.entries(value).map(async ([name, content]) => [name, await withFiles(content)])));
}

/** Restores the files that were chosen, if they can be read and the user hasn't chosen others in the meantime. */
async function refillFiles(record: Members, name: string, value: unknown): Promise<void> {
  const before = record[name];
  const found = await unlessFailed(() => withFiles(value));
  if (found && record[name] === before)
    runInAction(() => {
      record[name] = inPlaceOf(before, found);
    });
}

/** Returns the value to set. The records of a list are made observable, as fields edit them. */
const inPlaceOf = (current: unknown, value: unknown) =>
  !Array.isArray(value)
    ? value
    : isObservableArray(current)
      ? observable(value)
      : value.map((one) => (isRecord(one) ? observable(one, {}, { deep: false }) : one));

/** Puts earlier entries back into the record or the view model of a form that is opened again. */
export const refillForm = (record: object, changes: object): void =>
  runInAction(() => {
    for (const [name, value] of Object.entries(changes)) {
      const current = (record as Members)[name];
      if (isUnkept(value)) {
        (record as Members)[name] = "";
        lose(record, name);
      } else if (isRecord(current) && isRecord(value)) refillForm(current, value);
      else if (current instanceof Reading) readKeptAgain(current as Reading<object, unknown[]>, value as unknown[] | KeptReading);
      else if (holdsFiles(value)) refillFiles(record as Members, name, value);
      else (record as Members)[name] = inPlaceOf(current, value);
    }
  });

/** Returns the parameters that open a form with what was entered in it earlier. */
export const goingOnWith = ({ entered }: { entered: object }): Refilled & GoneOnWith => ({
  refilled: entered,
  // Forms with `enteredSoFar` restore their entries themselves.
  fill: (viewModel) => "enteredSoFar" in viewModel || refillForm(viewModel, entered),
});
