import { readFile } from "node:fs/promises";
import { createBank } from "@sandbox/bank";
import { beforeEach, expect, vi } from "vitest";
import { messages } from "@/base-models/messages";
import type { Request } from "@/base-models/request";
import { closeAuthScreen } from "@/base-models/second-factor";
import { baseService, sessionExpired } from "@/base-models/service-base";
import { mainModel } from "@/framework/view-model/main-model";
import { isUnguarded, requiredOf, unwrittenIn } from "./contract";

/** The bank that the page talks to. Every test begins with its sample records. */
export const bank = createBank();
beforeEach(() => {
  bank.reset();
  for (const storage of [sessionStorage, localStorage]) // whatever another test has left open
    for (const place of Object.keys(storage)) if (place.startsWith("may-be-done")) storage.removeItem(place);
  forms.clear();
});

/** What pages said to the bank beyond what is written down for banks. */
const notWritten = new Set<string>();
beforeEach(() => {
  notWritten.clear();
  return () => expect([...notWritten]).toEqual([]);
});

const forms = new Map<string, (told: never) => object>();

/** Has the bank tell something in another form, as other banks do: `tell("GET accounts", ({ accounts }) => ({ accountList: accounts }))`. */
export const tell = <Told = Record<string, unknown>>(call: string, form: (told: Told) => object): void => void forms.set(call, form);

/**
 * What flows need of an answer beside the outcome and the number: by what the next call finds what was made ready, where the user goes on, whether a
 * code was right, and by which number the bank's staff have a request.
 */
const needed = new Set([
  ...["status", "message", "parts", "transactionAction", "serviceId", "serviceID", "isValid", "tokenValid", "tokenAvailable"],
  ...["paymentId", "instructionId", "payeeGroup", "payeeId", "uid", "fileRefId", "recordId", "contentDTOList", "registrationDto"],
  ...["submissionId", "facilityId", "productGroupSerialNumber", "applicantId", "registrationId", "regId"],
  ...["authorizationUrl", "state", "epiRefid", "refLinks", "JWTToken", "helpDeskSessionKey"],
]);

/** An answer of which only that is left. Its records are there, and say nothing. */
function emptied(answer: Record<string, unknown>) {
  for (const [name, value] of Object.entries(answer)) {
    if (needed.has(name) || typeof value === "function") continue;
    if (typeof value === "object") answer[name] = Array.isArray(value) ? [] : {};
    else delete answer[name];
  }
  return answer;
}

const calls = { ...baseService };

/** Has the bank say no more of a write than it has to. A run with TERSE=1 has it do so in all tests: those that expect more to be told fail. */
export function beTerse(): void {
  for (const method of ["add", "patch", "update", "remove", "uploadFile"] as const) {
    const call = calls[method] as (request: Request, ...values: unknown[]) => Promise<Record<string, unknown>>;
    const terse = (request: Request, ...values: unknown[]) => {
      const answer = call(request, ...values);
      return request.readOnly ? answer : answer.then(emptied);
    };
    vi.spyOn(baseService, method).mockImplementation(terse as never);
  }
}
if (process.env.TERSE) beforeEach(beTerse);

const callOf = (address: string, { method = "GET" }: RequestInit = {}) =>
  `${method} ${address}`.replace(/\/pern\/(ext\/)?\w+\/(v1\/)?/, "");

/** A run with BARE=1 has it tell of what is read only what each bank has to, with BARE=2 also without the lists in entries of lists. */
async function inForm(answer: Response, call: string, address: string): Promise<Response> {
  const [, form] = [...forms].find(([start]) => call.startsWith(start)) ?? [];
  if (form && answer.ok) return Response.json(form((await answer.json()) as never), answer);
  const isRead = call.startsWith("GET") && answer.ok && answer.headers.get("Content-Type")?.includes("json");
  return process.env.BARE && isRead ? Response.json(requiredOf(address, await answer.json(), process.env.BARE !== "2"), answer) : answer;
}

/** Sends a call beside the page, as another user does: `send("director", "PATCH transactions/12", { action: "REJECT" })`. */
export const send = (userName: string, ...call: Parameters<ReturnType<typeof bank.caller>>) => bank.caller(userName)(...call);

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
    const answer = isAsked ? await inForm(await browser(address, init), callOf(address, init), address) : await ownFile(address);
    if (answer.ok) for (const one of unwrittenIn(address, init)) notWritten.add(one);
    if (answer.ok && isUnguarded(address, init)) notWritten.add(`${address} lacks the version of what was changed`);
    const text = await answer.clone().text();
    init?.signal?.throwIfAborted();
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
