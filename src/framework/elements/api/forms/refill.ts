import { isObservableArray, observable, runInAction } from "mobx";
import { Reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { isObject, isRecord, type Members } from "@/base-models/members";
import type { GoneOnWith } from "@/framework/component";
import { lose } from "../fields/concealed";

/** Among the parameters of a form: what was entered for a request that was sent back. */
export interface Refilled {
  refilled?: object;
}

/** In place of a chosen file: where the bank keeps it. */
export interface KeptFile {
  keptFile: string;
}

/** In place of what was typed unseen, which is kept nowhere. */
export interface Unkept {
  typedUnseen: true;
}

/** In place of a record that was read and edited. */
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

/** A form's content with the files themselves in place of their keys. */
async function withFiles(value: unknown): Promise<unknown> {
  if (isKept(value)) return (await import("../calls/contents")).readFile(value.keptFile);
  if (Array.isArray(value)) return Promise.all(value.map(withFiles));
  if (!isRecord(value)) return value;
  return Object.fromEntries(await Promise.all(Object.entries(value).map(async ([name, content]) => [name, await withFiles(content)])));
}

/** Puts files where they were chosen, unless there are others by then. */
async function refillFiles(record: Members, name: string, value: unknown): Promise<void> {
  const before = record[name];
  const found = await unlessFailed(() => withFiles(value));
  if (found && record[name] === before)
    runInAction(() => {
      record[name] = inPlaceOf(before, found);
    });
}

/** Fields tie themselves to the records of a list. */
const inPlaceOf = (current: unknown, value: unknown) =>
  !Array.isArray(value)
    ? value
    : isObservableArray(current)
      ? observable(value)
      : value.map((one) => (isRecord(one) ? observable(one, {}, { deep: false }) : one));

/** Puts what was entered once into the record, or the view model, of a form that begins anew. */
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

/** The parameters by which a form begins with what was entered in it once. */
export const goingOnWith = ({ entered }: { entered: object }): Refilled & GoneOnWith => ({
  refilled: entered,
  // Some forms see to it themselves.
  fill: (viewModel) => "enteredSoFar" in viewModel || refillForm(viewModel, entered),
});
