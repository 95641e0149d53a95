import { Reading } from "@/base-models/calls/reading";
import { isRecord, type Members } from "@/base-models/members";
import type { Answer } from "@/base-models/request";
import type { BatchResult } from "@/base-models/service/batch-calls";
import type { ConflictCheck } from "@/base-models/service/changes";
import { baseService } from "@/base-models/service-base";
import { type GoneOnWith, locateComponent } from "@/framework/component";
import type { DashboardContext, ShownScreen } from "@/framework/dashboard-context";
import type { ComponentParams } from "@/framework/screen";
import { uploadedRecord } from "../calls/contents";
import { isConcealed } from "../fields/concealed";
import { type KeptFile, type KeptReading, type Refilled, refillForm, type Unkept } from "./refill";

/** A maker's entries in a form. They are stored so that the maker can continue the request if it's sent back. */
export interface Entries {
  /** The form's name, and the parameters with which it was opened. */
  name: string;
  params: object;
  entered: object;
  /**
   * The call of the request, if it was made without a form or was a deletion. Only the same call replaces it then, as the page can also
   * send others.
   */
  call?: string;
  /** The record before the change, as the bank returned it. */
  began?: unknown;
}

/** A view model that returns its form's entries itself. */
export interface Form {
  enteredSoFar(): Entries | undefined;
}

/**
 * Returns true for members that must not be stored: those typed into a password field, and texts with the name of a secret, e.g. `otp`.
 * Numbers, such as how many passwords are requested, aren't secret, nor are types and expiry times. The `pin` of an address is its postal
 * code.
 */
const isSecret = (name: string, record: object) =>
  isConcealed(record, name) ||
  (typeof (record as Members)[name] === "string" &&
    /pass(word|code)|secret|token|otp|cvv|^.?pin$/i.test(name) &&
    !/(type|refNumber|expiry)$/i.test(name) &&
    !(name === "pin" && "city" in record));

/** Returns a reference to a file that was uploaded with the request, by which it can be read again. Undefined if it wasn't uploaded. */
function keptOf(file: File): KeptFile | undefined {
  const record = uploadedRecord(file);
  return record && { keptFile: record.contentId.value };
}

/** Returns a copy that can be stored as JSON, without secrets. Undefined if the value contains anything else, such as a reading. */
function plain(value: unknown): unknown {
  if (value === null || ["string", "number", "boolean"].includes(typeof value)) return value;
  if (Array.isArray(value)) {
    const all = value.map((one) => (one === undefined ? null : plain(one)));
    return all.includes(undefined) ? undefined : all;
  }
  if (value instanceof File) return keptOf(value);
  if (!isRecord(value)) return undefined;
  const all = Object.entries(value)
    .filter(([name, content]) => content !== undefined && typeof content !== "function" && !isSecret(name, value))
    .map(([name, content]) => [name, plain(content)] as const);
  return all.some(([, content]) => content === undefined) ? undefined : Object.fromEntries(all);
}

/** Returns the initial values of a form's record, as far as they can be stored as JSON. */
export const begun = (record: object): Members =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, isRecord(value) ? begun(value) : plain(value)]));

/**
 * For a reading, returns its arguments and what the user has edited, not the data: that is read again later, as it may have changed by
 * then. Returns other values as they are.
 */
function askedOf(value: unknown): unknown {
  if (!(value instanceof Reading) || !value.args) return value;
  const edited = value.asRead ? changesOf(value.value, begun(value.asRead as object)) : {};
  if (Object.keys(edited).length) return { asked: value.args, edited } satisfies KeptReading;
  return value.args.length ? value.args : value;
}

/** Returns what has changed since `before`, without secrets. For a password field, a marker says that something was entered. */
export function changesOf(record: object, before: Members): Members {
  const changes: Members = {};
  for (const [name, value] of Object.entries(record)) {
    const earlier = before[name];
    const isWithin = isRecord(value) && isRecord(earlier);
    const change = isWithin ? changesOf(value, earlier) : plain(name in before ? askedOf(value) : value);
    const isSame = JSON.stringify(change) === JSON.stringify(isWithin ? {} : earlier);
    if (change === undefined || isSame) continue;
    if (!isSecret(name, record)) changes[name] = change;
    else if (change && isConcealed(record, name)) changes[name] = { typedUnseen: true } satisfies Unkept;
  }
  return changes;
}

/**
 * Separates a form's entries from the rest of its view model, so that only they are stored with the request: `viewModel({
 * ...trackEntries(component, observable({ … })), … })`. If the form is filled in only after a record has been read, call `begin()` then.
 * For forms without this function, every member that has changed since they were opened is stored.
 */
export function trackEntries<Entered extends object>({ name, params }: { name: string; params: object }, entered: Entered) {
  const { refilled, ...opened } = params as Refilled;
  let before: Members = {};
  const begin = () => {
    before = begun(entered);
    if (refilled) refillForm(entered, refilled);
  };
  begin();
  return {
    entered,
    begin,
    enteredSoFar: (now = entered): Entries => ({ name, params: changesOf(opened, {}), entered: changesOf(now, before) }),
  };
}

/** Returns the form that led to a review, with its entries. Undefined if it isn't found. */
async function entriesOn([review, ...way]: readonly ShownScreen[], dashboard: DashboardContext): Promise<Entries | undefined> {
  // The form may be only a part of its page, so the review's opener comes first.
  const models = [review?.rootModel, ...way.map(({ holder }) => holder.viewModel)];
  const own = models.find((model): model is Form => !!model && "enteredSoFar" in model);
  if (own) return own.enteredSoFar();
  // If a form consists of several screens, all of them work on the view model of the first one.
  const opener = way[0]?.holder.viewModel;
  const form = way.findLast(({ holder }) => opener && holder.viewModel === opener);
  if (!form || !review) return undefined;
  const { name, family, rootModel } = form;
  const { refilled: _, fill: __, ...params } = form.params as Refilled & GoneOnWith;
  const { screen } = await locateComponent(name, family);
  // Creates the view model once more to get its initial values. The proxy keeps it from changing the page.
  const unseen = new Proxy(dashboard, { set: () => true });
  const before = screen.create({ name, params, rootModel, dashboard: unseen } satisfies ComponentParams as ComponentParams<never, never>);
  return { name, params: changesOf(params, {}), entered: changesOf(form.holder.viewModel!, begun(before)) };
}

/**
 * Stores a maker's entries at the bank, with the request that awaits approval. If that fails, the maker only has to enter everything again.
 */
export async function keepEntries(answer: Answer, way: readonly ShownScreen[], dashboard: DashboardContext): Promise<void> {
  const { parts } = answer as { parts?: readonly BatchResult<Answer | undefined>[] };
  const numbers = (parts ? parts.map((part) => part.answer) : [answer]).flatMap((one) => (one && pendingReference(one)) || []);
  if (!numbers.length) return;
  for (const number of numbers) placed.add(number);
  const entries = await entriesOn(way, dashboard); // only now, as files have been uploaded by then
  const sent = baseService.callOf(answer);
  const call = sent?.startsWith("DELETE") ? sent : undefined;
  const { baseline }: ConflictCheck = way[0]?.params ?? {};
  if (entries) await Promise.all(numbers.map((number) => leave(number, { ...entries, call, began: baseline?.record })));
}

/** The requests whose form is stored by `keepEntries` or `saveEntries`. `keepPlace` must not replace it with a page. */
const placed = new Set<string>();

/**
 * Does the same for a change that was made without a form: if it's sent back, its maker returns to the page on which they made it, with
 * `begin` added to its parameters. A page that works on its opener's view model can't be opened without it, so they return to the opener
 * instead.
 */
export async function keepPlace(answer: Answer, way: readonly ShownScreen[], begin?: object): Promise<void> {
  const number = pendingReference(answer);
  const page = way.find(({ rootModel }) => !Object.keys(rootModel).length);
  if (!number || !page || placed.has(number)) return;
  const params = changesOf({ ...page.params, ...begin }, {});
  await leave(number, { name: page.name, params, entered: {}, call: baseService.callOf(answer) });
}

/** Returns the reference number of a request that awaits approval. Undefined for any other response. */
export function pendingReference(answer: Answer): string | undefined {
  const { status } = answer as { status?: { referenceNumber?: string } };
  return answer.getResponseStatus?.() === 202 ? status?.referenceNumber : undefined;
}

/** Sends the entries as a text, as the bank omits empty values from records. */
const leave = (transactionId: string, entries: Entries): Promise<unknown> =>
  baseService
    .update(
      {
        url: "transactions/{transactionId}/entries",
        body: { entries: JSON.stringify(entries) },
        repeatable: true, // so that it doesn't replace a request that was sent back
        showMessage: false,
        selfLoader: true,
      },
      { transactionId },
    )
    .catch(() => {});

/**
 * Stores the form and the entries of a single request at the bank, for requests that are entered together but await approval separately.
 */
export function saveEntries(transactionId: string, name: string, params: object, entered: object): Promise<unknown> {
  placed.add(transactionId);
  return leave(transactionId, { name, params: changesOf(params, {}), entered: changesOf(entered, {}) });
}
