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

/** What a maker has entered in a form, by which he can go on with a request that was sent back to him. */
export interface Entries {
  /** The form, and what it was opened with. */
  name: string;
  params: object;
  entered: object;
  /** Of what was asked for on the spot, and of a deletion: the page has more to ask for. */
  call?: string;
  /** The record that was changed, as the bank told it. */
  began?: unknown;
}

/** The view model of a form that says itself what is entered in it. */
export interface Form {
  enteredSoFar(): Entries | undefined;
}

/**
 * What is told nobody isn't kept either: what is typed unseen, and what has such a name. That is a text: how many passwords are wanted isn't, nor are
 * their type and how long one holds. The "pin" of an address is its postal code.
 */
const isSecret = (name: string, record: object) =>
  isConcealed(record, name) ||
  (typeof (record as Members)[name] === "string" &&
    /pass(word|code)|secret|token|otp|cvv|^.?pin$/i.test(name) &&
    !/(type|refNumber|expiry)$/i.test(name) &&
    !(name === "pin" && "city" in record));

/** A file that has gone to the bank with the request is read there again. */
function keptOf(file: File): KeptFile | undefined {
  const record = uploadedRecord(file);
  return record && { keptFile: record.contentId.value };
}

/** A copy of what can be written down; nothing of records that hold more, such as a read. */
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

/** The members of a form's record as it begins, down to what can be written down. */
export const begun = (record: object): Members =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, isRecord(value) ? begun(value) : plain(value)]));

/** Of what was read the question is kept, and what the user has changed of the answer: it's read again then, as the bank may hold another. */
function askedOf(value: unknown): unknown {
  if (!(value instanceof Reading) || !value.args) return value;
  const edited = value.asRead ? changesOf(value.value, begun(value.asRead as object)) : {};
  if (Object.keys(edited).length) return { asked: value.args, edited } satisfies KeptReading;
  return value.args.length ? value.args : value;
}

/** What the user has changed since. */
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
 * What a form's user enters, where its view model holds more than that: `viewModel({ ...trackEntries(component, observable({ … })), … })`. A form that is
 * filled in only once a record has come says `begin()` then. Of other forms all is kept that was entered since they were opened.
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

/** The form that led to a review, and what was entered there. */
async function entriesOn([review, ...way]: readonly ShownScreen[], dashboard: DashboardContext): Promise<Entries | undefined> {
  // The form may be part of a page.
  const models = [review?.rootModel, ...way.map(({ holder }) => holder.viewModel)];
  const own = models.find((model): model is Form => !!model && "enteredSoFar" in model);
  if (own) return own.enteredSoFar();
  // A flow of several screens works on the view model of its first one.
  const opener = way[0]?.holder.viewModel;
  const form = way.findLast(({ holder }) => opener && holder.viewModel === opener);
  if (!form || !review) return undefined;
  const { name, family, rootModel } = form;
  const { refilled: _, fill: __, ...params } = form.params as Refilled & GoneOnWith;
  const { screen } = await locateComponent(name, family);
  // As it is when it is opened, which nobody sees.
  const unseen = new Proxy(dashboard, { set: () => true });
  const before = screen.create({ name, params, rootModel, dashboard: unseen } satisfies ComponentParams as ComponentParams<never, never>);
  return { name, params: changesOf(params, {}), entered: changesOf(form.holder.viewModel!, begun(before)) };
}

/** Leaves them at the bank with the request that waits. Without them the maker only enters everything anew. */
export async function keepEntries(answer: Answer, way: readonly ShownScreen[], dashboard: DashboardContext): Promise<void> {
  const { parts } = answer as { parts?: readonly BatchResult<Answer | undefined>[] };
  const numbers = (parts ? parts.map((part) => part.answer) : [answer]).flatMap((one) => (one && pendingReference(one)) || []);
  if (!numbers.length) return;
  for (const number of numbers) placed.add(number);
  const entries = await entriesOn(way, dashboard); // files have their place at the bank by now
  const sent = baseService.callOf(answer);
  const call = sent?.startsWith("DELETE") ? sent : undefined;
  const { baseline }: ConflictCheck = way[0]?.params ?? {};
  if (entries) await Promise.all(numbers.map((number) => leave(number, { ...entries, call, began: baseline?.record })));
}

/** Requests of which it is known already where their maker goes on with them. */
const placed = new Set<string>();

/**
 * The same for a change on the spot: its maker comes back to the page on which he made it, with what that is to begin with. One that works on its
 * opener's view model can't be shown without that: then he comes back to the opener.
 */
export async function keepPlace(answer: Answer, way: readonly ShownScreen[], begin?: object): Promise<void> {
  const number = pendingReference(answer);
  const page = way.find(({ rootModel }) => !Object.keys(rootModel).length);
  if (!number || !page || placed.has(number)) return;
  const params = changesOf({ ...page.params, ...begin }, {});
  await leave(number, { name: page.name, params, entered: {}, call: baseService.callOf(answer) });
}

/** By which a request is known that waits for an approver. */
export function pendingReference(answer: Answer): string | undefined {
  const { status } = answer as { status?: { referenceNumber?: string } };
  return answer.getResponseStatus?.() === 202 ? status?.referenceNumber : undefined;
}

/** As a text, of which the bank leaves nothing out. */
const leave = (transactionId: string, entries: Entries): Promise<unknown> =>
  baseService
    .update(
      {
        url: "transactions/{transactionId}/entries",
        body: { entries: JSON.stringify(entries) },
        repeatable: true, // no request of its own, that might take another's place
        showMessage: false,
        selfLoader: true,
      },
      { transactionId },
    )
    .catch(() => {});

/** Leaves with the bank what one of several requests was entered as, which were entered together and wait apart: its form, and what that holds. */
export function saveEntries(transactionId: string, name: string, params: object, entered: object): Promise<unknown> {
  placed.add(transactionId);
  return leave(transactionId, { name, params: changesOf(params, {}), entered: changesOf(entered, {}) });
}
