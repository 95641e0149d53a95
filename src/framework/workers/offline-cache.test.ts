/*
 * Runs the caching worker outside a real worker scope. Stubs for events, network and caches are
 * put in place, then the worker is imported, and its handlers land in a table from which the tests
 * call them. A file counts as cached if two equal requests reach the network once. The stores are
 * emptied before each test, while the handlers stay registered.
 */
import { afterAll, beforeEach, expect, it, vi } from "vitest";

type Handler = (event: object) => void;

const handlers: Record<string, Handler> = {};
const stores = new Map<string, Map<string, Response>>();
const network = vi.fn(async (_: Request) => new Response("fresh"));

vi.stubGlobal("addEventListener", (name: string, handler: Handler) => {
  handlers[name] = handler;
});
vi.stubGlobal("fetch", network);
vi.stubGlobal("caches", {
  keys: async () => [...stores.keys()],
  delete: async (name: string) => stores.delete(name),
  async open(name: string) {
    const store = stores.get(name) ?? new Map<string, Response>();
    stores.set(name, store);
    return {
      match: async ({ url }: Request) => store.get(url)?.clone(),
      put: async ({ url }: Request, answer: Response) => void store.set(url, answer),
    };
  },
});
// Has to come after the stubs, as the worker registers its handlers while it loads. A static
// import would be hoisted above them.
await import("./offline-cache");

/** Returns how many of two equal requests reach the network, or "left alone" if the worker leaves them to the browser. */
async function asked(path: string, request: Partial<Request> = {}): Promise<number | "left alone"> {
  network.mockClear();
  let answered = false;
  for (let time = 0; time < 2; time++) {
    const work: Promise<unknown>[] = [];
    handlers.fetch!({
      request: { url: new URL(path, location.origin).href, method: "GET", mode: "cors", ...request },
      respondWith: (answer: Promise<Response>) => work.push(answer),
      waitUntil: (more: Promise<unknown>) => work.push(more),
    });
    answered ||= work.length > 0;
    // The list may grow during this loop: the worker calls waitUntil while its answer is pending,
    // and the loop also reaches what was added since. So a response is stored before the second
    // request begins.
    for (const one of work) await one;
  }
  return answered ? network.mock.calls.length : "left alone";
}

beforeEach(() => stores.clear());
afterAll(() => vi.unstubAllGlobals());

it("serves the app's own files from the cache", async () => {
  expect(await asked("/assets/deposits-4f2a.js")).toBe(1);
  expect(await asked("/images/dashboard/casa-icon.svg")).toBe(1);
});

it.each<[path: string, request?: Partial<Request>]>([
  ["/pern/v1/me"],
  ["/pern-auth/v1/session"],
  ["/home.html"],
  ["/build.fingerprint"],
  ["/"],
  ["/logout", { mode: "navigate" }],
  ["/assets/deposits-4f2a.js", { method: "POST" }],
  ["https://numbers.bank/piwik.php?uid=asha"],
  ["/_capacitor_http_interceptor_?u=https%3A%2F%2Fnumbers.bank%2Fpiwik.php"], // the same in the phone's app
])("never caches %s", async (path, request) => {
  expect(await asked(path, request)).toBe("left alone");
});

it.each([
  ["that failed", new Response("", { status: 404 })],
  ["that is only for one user", new Response("", { headers: { "Cache-Control": "private, max-age=60" } })],
])("doesn't cache a response %s", async (_, answer) => {
  // Clearing the mock in asked only forgets its calls, so this answer stays in place for both
  // requests.
  network.mockImplementation(async () => answer.clone());
  expect(await asked("/json/one.json")).toBe(2);
});

it("starts each build with an empty cache", async () => {
  await asked("/assets/deposits-4f2a.js");
  // A store with a name that the worker doesn't use shows that activation deletes whatever it
  // finds.
  stores.set("another", new Map());
  let done: Promise<unknown> | undefined;
  handlers.activate!({ waitUntil: (work: Promise<unknown>) => (done = work) });
  await done;
  expect(stores.size).toBe(0);
});
