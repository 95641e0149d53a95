import { Hono } from "hono";
import { compress } from "hono/compress";
import { deleteCookie, getCookie, setCookie } from "hono/cookie";
import type { BatchAnswer } from "@/base-models/request";
import { eventOf, note, type Outcome } from "./data/audit-log";
import { merchants } from "./data/merchants";
import { hasAspect } from "./data/tasks";
import { greeting, users } from "./data/users";
import { type TransactionDTO, transactions } from "./server/approval";
import { assistant } from "./server/assistant";
import { partsOf, serveBatch } from "./server/batch";
import { catchUp, moveOn, now } from "./server/clock";
import { type Directory, directoryOf } from "./server/directory";
import { codes } from "./server/factor";
import { barred } from "./server/gate";
import { logIn } from "./server/login";
import { pages } from "./server/pages";
import { refuse, say } from "./server/refusal";
import { mannered, manners, refusalAnswer } from "./server/refusal-answer";
import { bodyOf, resourceOf } from "./server/request";
import { fileSamples } from "./server/requests";
import { type Area, flat } from "./server/resource";
import { type Asked, serve } from "./server/serve";
import { checkOpen, expireSessions, newTokens, openSession, ownSession, sessionFor, sessions, type Visit } from "./server/session";
import { reset } from "./server/state";

const areas = import.meta.glob<Area>(["./*/*.ts", "!./{data,server}/*", "!./**/*.test.ts"], { import: "default" });

/** Loads an area. If that fails, e.g. because the area is being edited, the error is logged and the other areas still work. */
const loadArea = (load: () => Promise<Area>) =>
  load().catch((error): Area => {
    console.error(error);
    return [];
  });

export async function loadAreas(): Promise<Directory> {
  const rooms = Object.entries(areas).map(async ([file, load]) =>
    flat(await loadArea(load)).map((resource) => ({ ...resource, room: file.split("/")[1] })),
  );
  return directoryOf((await Promise.all(rooms)).flat());
}

/** A request that the bank received, and the status of its response. */
export interface Sent {
  /** The method and address as written in the areas, e.g. `GET accounts/demandDeposit?status=CLOSED`. */
  address: string;
  body: unknown;
  headers: Headers;
  status: number;
}

function sentOf({ method, path, query, body, headers }: Asked): Sent {
  const pairs = query.size ? `?${decodeURIComponent(`${query}`)}` : "";
  return { address: `${method} ${path.replace(/^v1\//, "")}${pairs}`, body, headers, status: 0 };
}

/** The status of a response, and the reference number that it starts with. Responses that aren't receipts, e.g. files, have none. */
const outcomeOf = (status: number, answer: string): Outcome => ({
  status,
  reference: /^\{"status":\{[^{}]*"referenceNumber":"(\w+)"/.exec(answer)?.[1],
});

/** The outcomes of a request: one for each part of a batch, which returns 200 even if some of its parts were refused. */
async function outcomesOf({ path }: Asked, response: Response): Promise<Outcome[]> {
  const answer = await response.clone().text();
  if (!response.ok || !path.endsWith("/batch")) return [outcomeOf(response.status, answer)];
  const { batchDetailResponseDTOList }: BatchAnswer = JSON.parse(answer);
  return batchDetailResponseDTOList.map(({ status, responseText }) => outcomeOf(status, responseText));
}

/**
 * Lists the user's actions in a request for the audit log, each with the name of its transaction. Data that the app reads by itself and
 * requests that only prepare something aren't included.
 */
function deedsOf(asked: Asked, directory: Directory): (Asked & { event: string; part: number; decided?: TransactionDTO })[] {
  const isRead = ({ method, query }: Asked) => method === "GET" && !query.has("media") && !asked.visit.session?.within;
  return (asked.path.endsWith("/batch") ? partsOf(asked, directory) : [asked]).flatMap((one, part) => {
    const resource = directory.at(one.path, one.query).find((place) => place.resource.method === one.method)?.resource;
    const isAsked = one.headers.get("X-Validate-Only") === "Y" || (one.method === "POST" && !resource?.task);
    if (!resource || isRead(one) || isAsked || resource.address.endsWith("/entries")) return [];
    // A decision by an approver is logged under the name of the transaction that it's about.
    const decided = transactions.find(({ transactionId }) => one.path === `v1/transactions/${transactionId}`);
    const event = decided?.taskDTO.name ?? resource.task?.name ?? eventOf(resource.address);
    const code = decided?.taskDTO.id ?? resource.task?.code;
    if (code && !hasAspect(code, "audit")) return [];
    return [{ ...one, part, event, decided }];
  });
}

/** Stores the session of a test's browser, because tests can't read and write cookies in every environment. */
interface Jar {
  session?: string;
}

interface Env {
  Bindings: { jar?: Jar };
  Variables: { visit: Visit };
}

const cookie = "sandbox-session";

/**
 * True if a form was sent from another site, which could sign its visitors in as another user. Forms can't send headers of their own, so a
 * request with `Epi-param` isn't one.
 */
function isForeignForm(headers: Headers): boolean {
  const origin = headers.get("Origin");
  return !!origin && !headers.has("Epi-param") && !origin.endsWith(`//${headers.get("Host")}`);
}

/** The bank's server as a function from request to response. All banks in the same process share their records. */
export function createBank({ delay = 0 } = {}) {
  let directory: Promise<Directory> | undefined;
  const calls: Sent[] = [];
  /** Actions that run at the next request to an address, before it's answered. */
  const plans: { address: string; act(): void | Promise<void> }[] = [];

  const app = new Hono<Env>();
  app.onError((error, c) => refusalAnswer(error, c.req.header("Accept-Language")));
  app.use(compress()); // as a bank's web server does
  // Sample records are dated from the day on which they are created, so all of them have to exist before days pass.
  app.use("/sandbox/clock", async (_, next) => {
    directory ??= loadAreas();
    await directory;
    await next();
  });
  app.route("/sandbox", pages);
  app.get("/bot/botMin.js", (c) => c.body(assistant, 200, { "Content-Type": "text/javascript" }));

  app.use(async (c, next) => {
    const { jar } = c.env ?? {};
    const before = sessions.get((jar ? jar.session : getCookie(c, cookie)) ?? "");
    const visit: Visit = { session: sessionFor(before, c.req.header("X-Helpdesk-Key")) };
    c.set("visit", visit);
    await next();
    const own = visit.session && ownSession(visit.session);
    const session = own?.ended ? undefined : own;
    c.header("Date", now().toUTCString());
    c.header("Cache-Control", "no-store"); // banks send this with every response
    if (session) c.header("x-nonce", newTokens(session, Number(c.req.header("x-noncecount") ?? 1)));
    if (session === before) return;
    if (own?.ended === "replaced") {
      sessions.delete(own.id); // reported only once; the cookie stays, because the browser may already have that of the new session
      return;
    }
    if (jar) jar.session = session?.id;
    if (session) setCookie(c, cookie, session.id, { path: "/", httpOnly: true, sameSite: "Lax" });
    else deleteCookie(c, cookie);
  });

  app.post("/:root{pern(-auth)?(/ext)?}/j_security_check", async (c) => {
    if (isForeignForm(c.req.raw.headers)) refuse("PERN_AUTH_0023", "Please log in on the bank's own page.", 403);
    c.var.visit.session = openSession(logIn(new URLSearchParams(await c.req.text()), c.req.raw.headers), c.req.header("User-Agent"));
    return c.json({ status: { result: "SUCCESSFUL" } });
  });

  /** The address for signing out if the bank is behind an access manager. */
  app.post("/:logout{logout\\.?}", (c) => {
    if (c.var.visit.session) ownSession(c.var.visit.session).ended = "closed";
    return c.redirect("/index.html", 303);
  });

  /** Some merchants can only be reached from the bank's own address. It only redirects to merchants. */
  app.get("/pern/EPIRedirect.jsp", (c) => {
    const address = c.req.query("url") ?? "";
    if (!merchants.some(({ staticUrl, dynamicUrl }) => [staticUrl, dynamicUrl].some((page) => page && address.startsWith(page))))
      refuse("PERN_EPI_0008", "This isn't a merchant's address.", 403);
    return c.redirect(address, 303);
  });

  app.all("/:root{pern(-auth)?}/*", async (c) => {
    directory ??= loadAreas();
    const found = resourceOf(c.req.url, await directory);
    catchUp();
    // The sample requests in the approvals lists are older than any change to users or their access, so they have to be created first.
    const takesAway = (c.req.method === "DELETE" && found.path === "v1/users") || /\/(accountAccess|revoke)\b/.test(found.path);
    if (found.path.startsWith("v1/transactions") || (takesAway && c.req.method !== "GET")) await fileSamples(await directory);
    const { headers } = c.req.raw;
    const call: Asked = { method: c.req.method, ...found, headers, body: await bodyOf(c.req), visit: c.var.visit };
    const sent = sentOf(call);
    calls.push(sent, ...(found.path.endsWith("/batch") ? partsOf(call, await directory).map(sentOf) : []));
    if (calls.length > 1000) calls.shift();
    const response = await answer(call, sent.address).catch((error) => refusalAnswer(error, headers.get("Accept-Language")));
    sent.status = response.status;
    const { session } = c.var.visit;
    const user = session && ownSession(session).user;
    if (user) {
      const deeds = deedsOf(call, await directory);
      const outcomes = deeds.length ? await outcomesOf(call, response) : [];
      for (const deed of deeds) {
        // Logged as the help desk looking at a customer, not as done by the customer.
        const body = session.within ? { customer: session.user?.userName } : deed.body;
        const { status, reference } = outcomes[deed.part] ?? { status: response.status };
        // A transaction can be approved and then refused by the bank. It's logged as failed.
        const { transactionId, processingDetails: end } = deed.decided ?? {};
        const hasFailed = end?.currentStep === "exec" && end.status === "F";
        note(user, deed.method, deed.path, deed.event, body, { status: hasFailed ? 409 : status, reference: transactionId ?? reference });
      }
    }
    return mannered(response);
  });

  async function answer(asked: Asked, address: string): Promise<Response> {
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    const plan = plans.findIndex((one) => address === one.address || address.startsWith(`${one.address}?`));
    if (plan >= 0) await plans.splice(plan, 1)[0]!.act();
    const { session } = asked.visit;
    const own = session && ownSession(session);
    if (own?.user && barred(own.user, asked.headers)) own.ended ??= "barred";
    if (session) checkOpen(session);
    return (asked.path.endsWith("/batch") ? serveBatch : serve)(asked, await directory!);
  }

  /** Returns a `fetch` with a session of its own. If a user is named, the user is signed in. */
  function browser(userName?: string): typeof fetch {
    const user = userName ? (users.find((one) => one.userName === userName) ?? refuse("", say`There is no user ${userName}.`)) : undefined;
    const jar: Jar = { session: user && openSession(user).id };
    return async (input, init) =>
      app.fetch(input instanceof Request ? new Request(input, init) : new Request(new URL(input, "http://localhost"), init), { jar });
  }

  return {
    fetch: async (request: Request): Promise<Response> => app.fetch(request),
    /** The list of users who can sign in, for people who try out the app. */
    greeting,
    /** Restores the sample records, and forgets all requests, codes and sessions. */
    reset() {
      reset();
      calls.length = 0;
      plans.length = 0;
    },
    /** The requests that arrived, up to the last thousand. */
    calls,
    /** The bodies that were sent to an address, e.g. `POST nominee`. */
    sent: (address: string) => calls.filter((call) => call.address === address).map(({ body }) => body),
    /** The codes that were sent to users, newest first. */
    codes,
    /**
     * Keeps the next request to an address waiting until the returned function is called, to test responses that are late or in another
     * order.
     */
    hold(address: string): () => void {
      let release = () => {};
      const held = new Promise<void>((resolve) => {
        release = resolve;
      });
      plans.push({ address, act: () => held });
      return release;
    },
    /** Makes the next request to an address fail. */
    fail(address: string, status = 500, detail = "The bank can't respond right now.") {
      plans.push({ address, act: () => refuse(`PERN_COM_0${status}`, detail, status) });
    },
    /** From now on, refusals are returned with status 200, as some banks do. */
    refuseInside() {
      manners.refusesInside = true;
    },
    expire: expireSessions,
    /** Lets days pass, e.g. `bank.moveOn(1)`. What is due on them is done at the next request. */
    moveOn,
    browser,
    /**
     * Returns a function that sends requests as the app does: `const call = bank.caller("retail")`, then `await call("PATCH me", body,
     * headers)`. It uses the given browser, or a new one in which the named user is signed in.
     * Each request has a new token. A form is sent as it is.
     */
    caller: (from?: string | typeof fetch) => callsOf(typeof from === "function" ? from : browser(from)),
  };
}

const callsOf = (browser: typeof fetch) => async (call: string, body?: object, given?: Record<string, string>) => {
  const [method = "", address = ""] = call.split(" ");
  const tokens = await browser("/pern/v1/session/nonce", { method: "POST" });
  const { nonce: [token] = [] }: { nonce?: string[] } = JSON.parse(tokens.headers.get("x-nonce") ?? "{}");
  const send = () =>
    browser(`/pern/${/^(cz|ext|v\d)\//.test(address) ? "" : "v1/"}${address}`, {
      method,
      headers: { ...(token && { "x-nonce": token }), ...given },
      body: body instanceof FormData ? body : body && JSON.stringify(body),
    });
  const answer = tokens.status === 419 ? tokens : await send(); // the end of a session is reported only once

  const { status, headers } = answer;
  const text = await answer.text();
  const challenge = JSON.parse(headers.get("x-challenge") ?? "{}");
  // biome-ignore lint/suspicious/noExplicitAny: the body depends on the request
  return { status, headers, challenge, text, body: (/^\s*[[{]/.test(text) ? JSON.parse(text) : undefined) as any };
};
