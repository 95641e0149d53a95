import { readFile } from "node:fs/promises";
import { createBank } from "@sandbox/bank";
import { beforeEach, expect, vi } from "vitest";
import { messages } from "@/base-models/messages";
import type { Request } from "@/base-models/request";
import { closeAuthScreen } from "@/base-models/second-factor";
import { baseService, sessionExpired } from "@/base-models/service-base";
import { mainModel } from "@/framework/view-model/main-model";
import { isUnguarded, requiredOf, unwrittenIn } from "./contract";

/** The sandbox bank that the page uses. Each test starts with its sample records. */
export const bank = createBank();
beforeEach(() => {
  bank.reset();
  for (const storage of [sessionStorage, localStorage]) // another test's notes about requests without a response
    for (const place of Object.keys(storage)) if (place.startsWith("may-be-done")) storage.removeItem(place);
  forms.clear();
});

/** Faults of the current test: what pages have sent to the bank although it isn't documented for banks. */
const notWritten = new Set<string>();
beforeEach(() => {
  notWritten.clear();
  return () => expect([...notWritten]).toEqual([]);
});

const forms = new Map<string, (told: never) => object>();

/**
 * Changes the bank's responses to a call, e.g. to the form that other banks use: `tell("GET accounts", ({ accounts }) => ({ accountList:
 * accounts }))`.
 */
export const tell = <Told = Record<string, unknown>>(call: string, form: (told: Told) => object): void => void forms.set(call, form);

/**
 * Members of a response that flows need besides the outcome and the reference number: the identifier by which the next request finds what
 * was prepared, where the user continues, whether a code was right, and the number by which the bank's staff have a request.
 */
const needed = new Set([
  ...["status", "message", "parts", "transactionAction", "serviceId", "serviceID", "isValid", "tokenValid", "tokenAvailable"],
  ...["paymentId", "instructionId", "payeeGroup", "payeeId", "uid", "fileRefId", "recordId", "contentDTOList", "registrationDto"],
  ...["submissionId", "facilityId", "productGroupSerialNumber", "applicantId", "registrationId", "regId"],
  ...["authorizationUrl", "state", "epiRefid", "refLinks", "JWTToken", "helpDeskSessionKey"],
]);

/** Removes from a response everything that flows don't need. Its records and lists stay, but are empty. */
function emptied(answer: Record<string, unknown>) {
  for (const [name, value] of Object.entries(answer)) {
    if (needed.has(name) || typeof value === "function") continue;
    if (typeof value === "object") answer[name] = Array.isArray(value) ? [] : {};
    else delete answer[name];
  }
  return answer;
}

const calls = { ...baseService };

/**
 * Makes the bank's responses to writes contain no more than they must. With TERSE=1, this applies to all tests: those that expect more
 * fail.
 */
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

/**
 * Changes a response as the test has asked for by `tell`. With BARE=1, responses to reads contain only what each bank must return, with
 * BARE=2 also without the lists in entries of lists.
 */
async function inForm(answer: Response, call: string, address: string): Promise<Response> {
  const [, form] = [...forms].find(([start]) => call.startsWith(start)) ?? [];
  if (form && answer.ok) return Response.json(form((await answer.json()) as never), answer);
  const isRead = call.startsWith("GET") && answer.ok && answer.headers.get("Content-Type")?.includes("json");
  return process.env.BARE && isRead ? Response.json(requiredOf(address, await answer.json(), process.env.BARE !== "2"), answer) : answer;
}

/** Sends a request outside the page, as another user: `send("director", "PATCH transactions/12", { action: "REJECT" })`. */
export const send = (userName: string, ...call: Parameters<ReturnType<typeof bank.caller>>) => bank.caller(userName)(...call);

/** Lets the next request to an address through, such as "PUT me/credentials", but loses its response. */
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

/** Reloads the page for a sample user or, without a name, for a visitor. */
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
    // A page that was left receives no more responses.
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
