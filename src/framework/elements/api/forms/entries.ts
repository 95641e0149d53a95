import { isObservableArray, observable, runInAction } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { readFile, recordOf } from "../calls/contents";
import { Reading } from "../calls/reading";
import { unlessFailed } from "../calls/unless-failed";

/** What a maker has entered in a form, by which he can go on with a request that was sent back to him. */
export interface Entries {
  /** The form, and what it was opened with. */
  name: string;
  params: object;
  entered: object;
}

/** The view model of a form that can be gone on with. */
export interface Form {
  enteredSoFar(): Entries | undefined;
}

/** Among the parameters of a form: what was entered for a request that was sent back. */
export interface Refilled {
  refilled?: object;
}

type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields =>
  typeof value === "object" && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** What is told nobody isn't kept either. The "pin" of an address is its postal code. */
const isSecret = (name: string, record: object) =>
  /pass(word|code)|secret|token|otp|cvv|^.?pin$/i.test(name) && !(name === "pin" && "city" in record);

/** In place of a chosen file: where the bank keeps it. */
interface KeptFile {
  keptFile: string;
}

/** One that has gone to the bank with the request is read there again. */
function keptOf(file: File): KeptFile | undefined {
  const record = recordOf(file);
  return record && { keptFile: record.contentId.value };
}

const isKept = (value: unknown): value is KeptFile => isFields(value) && typeof value.keptFile === "string";

const holdsFiles = (value: unknown): boolean =>
  isKept(value) || (typeof value === "object" && value !== null && Object.values(value).some(holdsFiles));

/** The same with the files themselves. */
async function withFiles(value: unknown): Promise<unknown> {
  if (isKept(value)) return readFile(value.keptFile);
  if (Array.isArray(value)) return Promise.all(value.map(withFiles));
  if (!isFields(value)) return value;
  return Object.fromEntries(await Promise.all(Object.entries(value).map(async ([name, content]) => [name, await withFiles(content)])));
}

/** Puts files where they were chosen, unless there are others by then. */
async function refillFiles(record: Fields, name: string, value: unknown): Promise<void> {
  const before = record[name];
  const found = await unlessFailed(() => withFiles(value));
  if (found && record[name] === before)
    runInAction(() => {
      record[name] = found;
    });
}

/** A copy of what can be written down; nothing of records that hold more, such as a read. */
function plain(value: unknown): unknown {
  if (value === null || ["string", "number", "boolean"].includes(typeof value)) return value;
  if (Array.isArray(value)) {
    const all = value.map(plain);
    return all.includes(undefined) ? undefined : all;
  }
  if (value instanceof File) return keptOf(value);
  if (!isFields(value)) return undefined;
  const all = Object.entries(value)
    .filter(([name, content]) => content !== undefined && !isSecret(name, value))
    .map(([name, content]) => [name, plain(content)] as const);
  return all.some(([, content]) => content === undefined) ? undefined : Object.fromEntries(all);
}

/** The members of a form's record as it begins, down to what can be written down. */
export const begun = (record: object): Fields =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, isFields(value) ? begun(value) : plain(value)]));

/** Of what was read about a choice only the choice is kept: it's read again then, as the bank may hold another by that time. */
const askedOf = (value: unknown) => (value instanceof Reading && value.asked?.length ? value.asked : value);

/** What the user has changed since. */
export function changesOf(record: object, before: Fields): Fields {
  const changes: Fields = {};
  for (const [name, value] of Object.entries(record)) {
    const known = before[name];
    const isWithin = isFields(value) && isFields(known);
    const change = isWithin ? changesOf(value, known) : plain(name in before ? askedOf(value) : value);
    const isSame = JSON.stringify(change) === JSON.stringify(isWithin ? {} : known);
    if (change !== undefined && !isSame && !isSecret(name, record)) changes[name] = change;
  }
  return changes;
}

/** Puts them into the record of a form that begins anew. */
export const refill = (record: object, changes: object): void =>
  runInAction(() => {
    for (const [name, value] of Object.entries(changes)) {
      const known = (record as Fields)[name];
      if (isFields(known) && isFields(value)) refill(known, value);
      else if (known instanceof Reading) known.read(...(value as unknown[]));
      else if (holdsFiles(value)) refillFiles(record as Fields, name, value);
      // Fields tie themselves to the records of a list.
      else (record as Fields)[name] = isObservableArray(known) ? observable(value as unknown[]) : value;
    }
  });

/**
 * What a form's user enters: it is kept with his request, and he goes on with it where that is sent back to him. The form's view model takes both:
 * `viewModel({ ...entering(component, observable({ … })), … })`.
 */
export function entering<Entered extends object>({ name, params }: { name: string; params: Refilled }, entered: Entered) {
  const before = begun(entered);
  const { refilled, ...opened } = params;
  if (refilled) refill(entered, refilled);
  return {
    entered,
    enteredSoFar: (): Entries => ({ name, params: changesOf(opened, {}), entered: changesOf(entered, before) }),
  };
}

/** Leaves them at the bank with the request that waits. Without them the maker only enters everything anew. */
export function keepEntries(answer: Answer, form: Form): void {
  const { status } = answer as { status?: { referenceNumber?: string } };
  if (answer.getResponseStatus() !== 202 || !status?.referenceNumber) return;
  const entries = form.enteredSoFar(); // files have their place at the bank by now
  if (!entries) return;
  baseService
    .update(
      { url: "transactions/{transactionId}/entries", data: JSON.stringify(entries), showMessage: false, selfLoader: true },
      { transactionId: status.referenceNumber },
    )
    .catch(() => {});
}
