import { readFile } from "node:fs/promises";
import { createBank } from "@sandbox/bank";
import { beforeEach, expect, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { closeAuthScreen } from "@/base-models/second-factor";
import { sessionExpired } from "@/base-models/service-base";
import { mainModel } from "@/framework/view-model/main-model";
import { unwrittenIn } from "./contract";

/** The bank that the page talks to. Every test begins with its sample records. */
export const bank = createBank();
beforeEach(() => {
  bank.reset();
  for (const storage of [sessionStorage, localStorage]) // whatever another test has left open
    for (const place of Object.keys(storage)) if (place.startsWith("may-be-done")) storage.removeItem(place);
  forms.clear();
});

/** What pages said to the bank beyond what is written down for banks. */
const unwritten = new Set<string>();
beforeEach(() => {
  unwritten.clear();
  return () => expect([...unwritten]).toEqual([]);
});

const forms = new Map<string, (told: never) => object>();

/** Has the bank tell something in another form, as other banks do: `tell("GET accounts", ({ accounts }) => ({ accountList: accounts }))`. */
export const tell = <Told = Record<string, unknown>>(call: string, form: (told: Told) => object): void => void forms.set(call, form);

const callOf = (address: string, { method = "GET" }: RequestInit = {}) =>
  `${method} ${address}`.replace(/\/pern\/(ext\/)?\w+\/(v1\/)?/, "");

async function inForm(answer: Response, call: string): Promise<Response> {
  const [, form] = [...forms].find(([start]) => call.startsWith(start)) ?? [];
  return form && answer.ok ? Response.json(form((await answer.json()) as never), answer) : answer;
}

/** Sends a call beside the page, as another user does: `send("director", "PATCH v1/transactions/12", { action: "REJECT" })`. */
export async function send(userName: string, call: string, body?: object, headers?: Record<string, string>) {
  const browser = bank.browser(userName);
  const tokens = await browser("/pern/v1/session/nonce", { method: "POST" });
  const [nonce] = JSON.parse(tokens.headers.get("x-nonce")!).nonce;
  const [method, address = ""] = call.split(" ");
  const answer = await browser(`/pern/${address}`, {
    method,
    headers: { "x-nonce": nonce, ...headers },
    body: body && JSON.stringify(body),
  });
  return { status: answer.status, body: await answer.json() };
}

/** Lets the next call of an address through, such as "PUT me/credentials", and loses its answer. */
export function loseAnswer(call: string): void {
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
    const answer = await fetch(address, init);
    if (!callOf(address, init).startsWith(call)) return answer;
    vi.stubGlobal("fetch", fetch);
    throw new TypeError("Failed to fetch");
  });
}

let page = 0;

/** Loads the page anew for a sample user or, without a name, for a visitor. */
export function signIn(userName?: string): void {
  const browser = bank.browser(userName);
  const current = ++page;
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
    const isAsked = /^\/(pern|logout|sandbox)/.test(address);
    const answer = isAsked ? await inForm(await browser(address, init), callOf(address, init)) : await ownFile(address);
    if (answer.ok) for (const one of unwrittenIn(address, init)) unwritten.add(one);
    const text = await answer.clone().text();
    // A page that was left hears nothing any more.
    const heard = <T>(what: T) => (current === page ? what : new Promise<never>(() => {}));
    return heard(Object.assign(answer, { text: async () => heard(text) }));
  });
  closeAuthScreen();
  messages.clear();
  sessionExpired.set(false);
  mainModel.init();
}

const ownFile = (address: string): Promise<Response> =>
  readFile(`public/${address}`).then(
    (content) => new Response(new Uint8Array(content)),
    () => new Response("", { status: 404 }),
  );
