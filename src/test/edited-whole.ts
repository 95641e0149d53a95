import { cleanup, fireEvent, screen, within } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { authViewModel } from "@/base-models/second-factor";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { send } from "./bank";
import { calm, changeOne, fillInNeeded } from "./fill-in";
import { giveCode, open } from "./open";

type Fields = Record<string, unknown>;

/** A kind of record that can be made and changed later. */
interface Kind {
  as: string;
  /** The form that makes it, and with what that is opened. */
  make: string;
  with?: object;
  /** What its user enters first, where a form can't say by itself what it wants. */
  first?: () => Promise<unknown>;
  /** Where the bank lists it, if what was sent doesn't say by what it's known. */
  listed?: string;
  /** By which of its members it is opened to be changed, `{ id: "ruleId" }`: of what was sent or, if it is listed, of the bank's record. */
  open: Record<string, string> | ((made: never) => object | Promise<object>);
  /** In which list it's sent with others when it is made. */
  within?: string;
  /** The screen that shows it, if that isn't the form that makes it, and the button that leads on from there. */
  edit?: string;
  button?: string;
  /** Members that only a new one is sent with. */
  once?: string[];
}

const hasMembers = (value: unknown): value is Fields => typeof value === "object" && value !== null;

/** All members of a record, those within others by their way: what stands in a list counts once. */
function membersOf(value: unknown, at = ""): string[] {
  if (Array.isArray(value)) return value.flatMap((entry) => membersOf(entry, `${at}[]`));
  if (!hasMembers(value)) return [];
  return Object.entries(value).flatMap(([name, content]) => [`${at}.${name}`, ...membersOf(content, `${at}.${name}`)]);
}

/** The record that was made, wherever it stands in an answer: its name is what fields are filled in with. */
function madeIn(answer: unknown): Fields | undefined {
  if (!hasMembers(answer)) return undefined;
  if (Object.values(answer).includes("100")) return answer;
  return Object.values(answer)
    .map(madeIn)
    .find((found) => found);
}

const form = () => document.querySelector("form");

async function submit() {
  fireEvent.click(form()!.querySelector("button[type=submit]")!);
  await calm();
  const question = document.querySelector<HTMLElement>("[role=alertdialog], [role=dialog]");
  const yes = question && within(question).queryByRole("button", { name: "Yes" });
  if (yes) fireEvent.click(yes);
  await calm();
}

/** Sends the form by way of its review, with no more than it asks for, and says what the bank got. */
async function sendForm(dashboard: DashboardModel): Promise<Fields> {
  const { fetch } = globalThis;
  const sent: Fields[] = [];
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) => {
    const answer = await fetch(address, init);
    const isChange = ["POST", "PUT", "PATCH"].includes(init.method ?? "") && !/\/(session|batch|contents)/.test(address);
    if (isChange && answer.ok) sent.push(JSON.parse(`${init.body}`));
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

/**
 * Makes each with no more than its form asks for, opens it, changes one thing, and sends it: the bank gets every member that it was made with, whatever
 * it has left out as empty meanwhile.
 */
export const testEditedWhole = (kinds: Record<string, Kind>): void =>
  test.for(Object.entries(kinds))("%s that was made with little is changed, and sent whole", { timeout: 60_000 }, async ([, kind]) => {
    const { as, make, edit = make, button = "Edit" } = kind;
    const dashboard = await open(make, { as, params: kind.with });
    await calm();
    await kind.first?.();
    const sent = await sendForm(dashboard);
    const made = kind.within ? (sent[kind.within] as Fields[])[0]! : sent;
    const found = kind.listed ? madeIn((await send(as, `GET ${kind.listed}`)).body) : made;
    expect(found, "the record in its list").toBeDefined();
    cleanup();
    const by = kind.open;
    const params =
      typeof by === "function" ? await by(found as never) : Object.fromEntries(Object.entries(by).map(([name, of]) => [name, found![of]]));
    const again = await open(edit, { as, params });
    await calm();
    const way = screen.queryByRole("button", { name: button });
    if (way) fireEvent.click(way);
    await calm();
    await changeOne(form()!);
    const members = new Set(membersOf(await sendForm(again)));
    const { once = [] } = kind;
    expect(membersOf(made).filter((name) => !members.has(name) && !once.includes(name))).toEqual([]);
  });
