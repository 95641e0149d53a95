import { cleanup, fireEvent, screen, within } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { isObject, type Members } from "@/base-models/members";
import { messages } from "@/base-models/messages";
import { authViewModel } from "@/base-models/second-factor";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { send, tell } from "./bank";
import { writtenCall } from "./contract";
import { calm, changeOne, fillInNeeded } from "./fill-in";
import { giveCode, open } from "./open";

/** A kind of record that can be changed. */
interface Kind {
  as: string;
  /** The call that changes it, as in `docs/bank-server.json`. */
  call: string;
  /** The form that creates it, and that form's parameters. Without a form, it's a record that the bank has from the start. */
  make?: string;
  with?: object;
  /** The member that another user changes in the meantime, if it isn't the last one that was filled in here. */
  theirs?: string;
  /** Does what the form needs first, if the form can't mark that as missing. */
  first?: () => Promise<unknown>;
  /** The address of the bank's list with the record, if what was sent doesn't identify it. */
  listed?: string;
  /**
   * The parameters that open it for a change, e.g. `{ id: "ruleId" }`: each names a member of what was sent or, if it is listed, of the
   * bank's record.
   */
  open?: Record<string, string> | ((made: never) => object | Promise<object>);
  /** The members that identify it, if `open` doesn't name them. */
  keys?: string[];
  /** Does what the user has to do after opening it, before the form can be sent. */
  choose?: () => Promise<unknown>;
  /** The list in which it is sent with others when it is created. */
  within?: string;
  /** The screen that shows it, if that isn't the form that creates it, and the button there that starts a change. */
  edit?: string;
  button?: string;
  /** Members that are only sent when it is created. */
  once?: string[];
  /** Choices of the record that are no longer offered, as the bank returns them: each is called "GONE". */
  gone?: object;
}

/** Returns the paths of all members of a record, also of nested ones. The entries of a list share their paths. */
function membersOf(value: unknown, at = ""): string[] {
  if (Array.isArray(value)) return value.flatMap((entry) => membersOf(entry, `${at}[]`));
  if (!isObject(value)) return [];
  return Object.entries(value).flatMap(([name, content]) => [`${at}.${name}`, ...membersOf(content, `${at}.${name}`)]);
}

/** Finds the record that the test has created, anywhere in a response. It contains "100", with which fields are filled in. */
function madeIn(answer: unknown): Members | undefined {
  if (!isObject(answer)) return undefined;
  if (Object.values(answer).includes("100")) return answer;
  return Object.values(answer)
    .map(madeIn)
    .find((found) => found);
}

const form = () => document.querySelector("form");

/** Returns a response after another user has changed a member: the one with this name, or the last that was filled in here. */
function changedIn(told: unknown, changed: string | undefined): unknown {
  if (Array.isArray(told)) return told.map((one) => changedIn(one, changed));
  if (!isObject(told)) return told;
  const members = Object.entries(told);
  const last = members.findLast(([name, value]) => (changed ? name === changed : value === "100"))?.[0];
  const isPart = "responseText" in told; // of the response to a batch
  return Object.fromEntries(
    members.map(([name, value]) => {
      if (isPart && name === "responseText") return [name, JSON.stringify(changedIn(JSON.parse(value as string), changed))];
      if (name === last && Array.isArray(value)) return [name, value.slice(1)];
      return [name, name === last && !isObject(value) ? otherThan(value) : changedIn(value, changed)];
    }),
  );
}

const otherThan = (value: unknown) => (typeof value === "boolean" ? !value : typeof value === "number" ? value + 7 : `${value}9`);

const overtaken = { message: { detail: "Someone else has changed this.", type: "ERROR" } };

/**
 * Tries to send the form after another user has changed the record. Either the page or the bank must see to it that this change isn't
 * overwritten.
 */
async function sendOvertaken(dashboard: DashboardModel, changed: string | undefined): Promise<void> {
  const { fetch } = globalThis;
  const undone: string[] = [];
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) => {
    const read = () => fetch(address).then((answer) => answer.text());
    const tag = new Headers(init.headers).get("If-Match");
    if (["PUT", "PATCH", "DELETE"].includes(init.method ?? "")) {
      const told = tag && tag !== "theirs" ? await read() : "";
      const isRefused = told && JSON.stringify(changedIn(JSON.parse(told), changed)) !== told;
      if (!isRefused) undone.push(`${init.method} ${address} ${init.body}`);
      return Response.json(overtaken, { status: 412 });
    }
    const answer = await fetch(address, init);
    if (!answer.ok || !answer.headers.get("Content-Type")?.includes("json")) return answer;
    const told = await answer.text();
    const now = JSON.stringify(changedIn(JSON.parse(told), changed));
    const headers = new Headers(answer.headers);
    if (now !== told) headers.set("ETag", "theirs");
    return new Response(now, { status: answer.status, headers });
  });
  const isTold = () => messages.some(({ detail }) => /has changed/.test(detail));
  for (let tries = 0; tries < 6 && !isTold(); tries++) {
    const isReviewed = dashboard.isReviewScreen;
    await submit();
    if (!isReviewed && !isTold() && !dashboard.isReviewScreen) await fillInNeeded(form()!);
  }
  vi.stubGlobal("fetch", fetch);
  expect(undone, "another user's change is overwritten").toEqual([]);
  expect(isTold(), `the page says instead: ${document.body.textContent}`).toBe(true);
  messages.clear();
  cleanup();
}

async function submit() {
  fireEvent.click(form()!.querySelector("button[type=submit]")!);
  await calm();
  const question = document.querySelector<HTMLElement>("[role=alertdialog], [role=dialog]");
  const yes = question && within(question).queryByRole("button", { name: "Yes" });
  if (yes) fireEvent.click(yes);
  await calm();
}

interface Sent {
  call?: string;
  record: Members;
}

/** Sends the form after its review, with no more than it requires. Returns what the bank received last. */
async function sendForm(dashboard: DashboardModel): Promise<Sent> {
  const { fetch } = globalThis;
  const sent: Sent[] = [];
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) => {
    const answer = await fetch(address, init);
    const isChange = ["POST", "PUT", "PATCH"].includes(init.method ?? "") && !/\/(session|batch|contents|entries)/.test(address);
    if (isChange && answer.ok)
      sent.push({ call: writtenCall(new URL(address, location.origin).pathname, init.method!), record: JSON.parse(`${init.body}`) });
    return answer;
  });
  for (let tries = 0; tries < 12 && !dashboard.isReviewScreen; tries++) {
    await submit();
    if (!dashboard.isReviewScreen) await fillInNeeded(form()!);
  }
  const wrong = [...document.querySelectorAll(".mantine-InputWrapper-error, [role=alert]")].map(({ textContent }) => textContent);
  expect(dashboard.isReviewScreen, `errors that prevent the review: ${wrong}`).toBe(true);
  await submit();
  if (authViewModel.get()) await giveCode();
  await calm();
  expect(sent, [...document.querySelectorAll("[role=alert]")].map(({ textContent }) => textContent).join()).not.toEqual([]);
  vi.stubGlobal("fetch", fetch);
  return sent.at(-1)!;
}

const goneIn = (value: unknown) => JSON.stringify(value).match(/"GONE/g)?.length ?? 0;

/** A text that no form accepts. */
const unusual = "100 \u2603";

/**
 * Returns a record as if another system had created it, with texts that these forms don't accept. Its keys stay, so that it can be found.
 */
const madeElsewhere = (value: unknown, keys: readonly string[]): unknown => {
  if (Array.isArray(value)) return value.map((one) => madeElsewhere(one, keys));
  if (!isObject(value)) return value === "100" ? unusual : value;
  return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, keys.includes(name) ? one : madeElsewhere(one, keys)]));
};

/** Returns the paths of all texts that start with `begin`. */
function textsIn(value: unknown, begin: string, way = ""): string[] {
  if (isObject(value)) return Object.entries(value).flatMap(([name, one]) => textsIn(one, begin, `${way}.${name}`));
  return typeof value === "string" && value.startsWith(begin) ? [way] : [];
}

/**
 * Sends the form of a record that another system has created, and whose choices have since been withdrawn. The form must mark these as no
 * longer offered, and send everything back.
 */
async function sendOld(begin: () => Promise<DashboardModel>, keys: readonly string[], gone: object): Promise<void> {
  const seen = new Set<string>();
  tell("GET", (told) => {
    const record = madeIn(told);
    if (!record) return told;
    Object.assign(record, madeElsewhere(record, keys), gone);
    for (const way of textsIn(record, unusual)) seen.add(way);
    return told;
  });
  const dashboard = await begin();
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) =>
    ["PUT", "PATCH"].includes(init.method ?? "") ? Response.json({ status: { result: "SUCCESSFUL" } }) : fetch(address, init),
  );
  const shown = form()!.textContent;
  expect(shown.match(/\(no longer offered\)/g)?.length ?? 0, `choices that are marked as no longer offered: ${shown}`).toBe(goneIn(gone));
  const { record } = await sendForm(dashboard);
  expect(goneIn(record), "withdrawn choices in what is sent").toBe(goneIn(gone));
  const retyped = textsIn(record, "").filter((way) => seen.has(way) && !textsIn(record, unusual).includes(way));
  expect(retyped, "texts that had to be entered again").toEqual([]);
  vi.stubGlobal("fetch", fetch);
  tell("GET", (told) => told);
  cleanup();
}

/** Creates a record with no more than its form requires. */
async function makeOne({ as, make, with: params, first, within, listed }: Kind & { make: string }) {
  const dashboard = await open(make, { as, params });
  await calm();
  await first?.();
  const { record } = await sendForm(dashboard);
  const made = within ? (record[within] as Members[])[0]! : record;
  const found = listed ? madeIn((await send(as, `GET ${listed}`)).body) : made;
  expect(found, "the record in its list").toBeDefined();
  cleanup();
  return { made, found: found! };
}

/**
 * Creates each record with no more than its form requires, opens it, changes one thing and sends it. The bank must get every member that
 * the record was created with, even those that it omits from responses because they are empty. Another user's change must not be
 * overwritten.
 */
export const testEditedWhole = (kinds: Record<string, Kind>): void =>
  test.for(Object.entries(kinds))("changing %s keeps all its members, and doesn't overwrite another user's change", async ([, kind]) => {
    const { as, call, make, edit = make!, button = "Edit", open: by = {}, choose, theirs, once = [] } = kind;
    const { made, found } = make ? await makeOne({ ...kind, make }) : { made: {}, found: {} };
    const paramsOf = async (record: Members) =>
      typeof by === "function" ? by(record as never) : Object.fromEntries(Object.entries(by).map(([name, of]) => [name, record[of]]));
    const params = await paramsOf(found);
    const begin = async (present = params) => {
      const dashboard = await open(edit, { as, params: present });
      await calm();
      const way = screen.queryByRole("button", { name: button });
      if (way) fireEvent.click(way);
      await calm();
      await choose?.();
      await changeOne(form()!);
      return dashboard;
    };
    const keys = ["id", ...(kind.keys ?? Object.values(by))];
    if (make) await sendOld(async () => begin(await paramsOf(madeElsewhere(found, keys) as Members)), keys, kind.gone ?? {});
    await sendOvertaken(await begin(), theirs);
    const sent = await sendForm(await begin());
    expect(sent.call).toBe(call);
    const members = new Set(membersOf(sent.record));
    expect(membersOf(made).filter((name) => !members.has(name) && !once.includes(name))).toEqual([]);
  });
