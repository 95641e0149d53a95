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
  /** How it is changed, as `docs/bank-server.json` has it. */
  call: string;
  /** The form that makes it, and with what that is opened. One that the bank has from the start is only changed. */
  make?: string;
  with?: object;
  /** What somebody else changes of it meanwhile, if that isn't what was filled in here. */
  theirs?: string;
  /** What its user enters first, where a form can't say by itself what it wants. */
  first?: () => Promise<unknown>;
  /** Where the bank lists it, if what was sent doesn't say by what it's known. */
  listed?: string;
  /** By which of its members it is opened to be changed, `{ id: "ruleId" }`: of what was sent or, if it is listed, of the bank's record. */
  open?: Record<string, string> | ((made: never) => object | Promise<object>);
  /** By which of them it is found, if `open` doesn't say so. */
  keys?: string[];
  /** What its user does next, to have a form that can be sent. */
  choose?: () => Promise<unknown>;
  /** In which list it's sent with others when it is made. */
  within?: string;
  /** The screen that shows it, if that isn't the form that makes it, and the button that leads on from there. */
  edit?: string;
  button?: string;
  /** Members that only a new one is sent with. */
  once?: string[];
  /** What it holds that isn't offered any more, as the bank tells it: each choice is called "GONE". */
  gone?: object;
}

/** All members of a record, those within others by their way: what stands in a list counts once. */
function membersOf(value: unknown, at = ""): string[] {
  if (Array.isArray(value)) return value.flatMap((entry) => membersOf(entry, `${at}[]`));
  if (!isObject(value)) return [];
  return Object.entries(value).flatMap(([name, content]) => [`${at}.${name}`, ...membersOf(content, `${at}.${name}`)]);
}

/** The record that was made, wherever it stands in an answer: its name is what fields are filled in with. */
function madeIn(answer: unknown): Members | undefined {
  if (!isObject(answer)) return undefined;
  if (Object.values(answer).includes("100")) return answer;
  return Object.values(answer)
    .map(madeIn)
    .find((found) => found);
}

const form = () => document.querySelector("form");

/** What the bank tells once somebody else has changed a member: that of this name, or the last that was filled in here. */
function changedIn(told: unknown, changed: string | undefined): unknown {
  if (Array.isArray(told)) return told.map((one) => changedIn(one, changed));
  if (!isObject(told)) return told;
  const members = Object.entries(told);
  const last = members.findLast(([name, value]) => (changed ? name === changed : value === "100"))?.[0];
  const isPart = "responseText" in told; // of an answer to several calls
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

/** Tries to send the form after somebody else has changed the record: what he has changed isn't undone, whether the page sees to it or the bank. */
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
  expect(undone, "somebody else's change is undone").toEqual([]);
  expect(isTold(), `What is said instead: ${document.body.textContent}`).toBe(true);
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

/** Sends the form by way of its review, with no more than it asks for, and says what the bank got. */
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
  expect(dashboard.isReviewScreen, `What stands between form and review: ${wrong}`).toBe(true);
  await submit();
  if (authViewModel.get()) await giveCode();
  await calm();
  expect(sent, [...document.querySelectorAll("[role=alert]")].map(({ textContent }) => textContent).join()).not.toEqual([]);
  vi.stubGlobal("fetch", fetch);
  return sent.at(-1)!;
}

const goneIn = (value: unknown) => JSON.stringify(value).match(/"GONE/g)?.length ?? 0;

/** No form would take it. */
const unusual = "100 \u2603";

/** A record as another system has made it, with other texts than these forms take. By its keys it's still found. */
const madeElsewhere = (value: unknown, keys: readonly string[]): unknown => {
  if (Array.isArray(value)) return value.map((one) => madeElsewhere(one, keys));
  if (!isObject(value)) return value === "100" ? unusual : value;
  return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, keys.includes(name) ? one : madeElsewhere(one, keys)]));
};

/** The ways to all texts that begin so. */
function textsIn(value: unknown, begin: string, way = ""): string[] {
  if (isObject(value)) return Object.entries(value).flatMap(([name, one]) => textsIn(one, begin, `${way}.${name}`));
  return typeof value === "string" && value.startsWith(begin) ? [way] : [];
}

/** Sends the form of a record that was made elsewhere, whose choices have been withdrawn since: these stand there as such, and all stays. */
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
  expect(shown.match(/\(no longer offered\)/g)?.length ?? 0, `What isn't offered any more: ${shown}`).toBe(goneIn(gone));
  const { record } = await sendForm(dashboard);
  expect(goneIn(record), "what isn't offered any more, as it is sent").toBe(goneIn(gone));
  const retyped = textsIn(record, "").filter((way) => seen.has(way) && !textsIn(record, unusual).includes(way));
  expect(retyped, "texts that the form has asked for anew").toEqual([]);
  vi.stubGlobal("fetch", fetch);
  tell("GET", (told) => told);
  cleanup();
}

/** Makes one with no more than its form asks for. */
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
 * Makes each with no more than its form asks for, opens it, changes one thing, and sends it: the bank gets every member that it was made with, whatever
 * it has left out as empty meanwhile. Nor is anything undone that somebody else has changed since.
 */
export const testEditedWhole = (kinds: Record<string, Kind>): void =>
  test.for(Object.entries(kinds))("%s is changed, sent whole, and not over another's change", async ([, kind]) => {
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
