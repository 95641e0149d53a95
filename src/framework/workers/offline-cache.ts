interface WorkerEvent extends Event {
  waitUntil(work: Promise<unknown>): void;
}

interface FetchEvent extends WorkerEvent {
  request: Request;
  respondWith(answer: Promise<Response>): void;
}

interface Worker {
  location: Location;
  skipWaiting(): Promise<void>;
  addEventListener(name: "install" | "activate", handler: (event: WorkerEvent) => void): void;
  addEventListener(name: "fetch", handler: (event: FetchEvent) => void): void;
}

const worker = self as unknown as Worker;

/**
 * Parts of addresses whose content changes without a new build: the responses of servers, the start pages, and the files that identify a
 * build.
 */
const neverKept = [
  "pern",
  "_capacitor_http_",
  "/?module=",
  "index.html",
  "home.html",
  "build.fingerprint",
  "extension.json",
  "manifest.json",
];

/** True for the app's own files. Only these are cached: no pages, no responses from other origins, and nothing about a user. */
function isAppFile({ method, mode, url }: Request): boolean {
  const { origin, pathname } = new URL(url);
  const own = method === "GET" && mode !== "navigate" && origin === worker.location.origin;
  return own && !pathname.endsWith("/") && !neverKept.some((part) => url.includes(part));
}

async function answer(event: FetchEvent): Promise<Response> {
  const { request } = event;
  const cache = await caches.open("quma-cache");
  const kept = await cache.match(request);
  if (kept) return kept;
  const fresh = await fetch(request);
  const personal = /no-store|private/.test(fresh.headers.get("Cache-Control") ?? "");
  if (fresh.status === 200 && !personal) event.waitUntil(cache.put(request, fresh.clone()));
  return fresh;
}

/** A new build starts with an empty cache. */
const emptyCaches = async () => Promise.all((await caches.keys()).map((name) => caches.delete(name)));

worker.addEventListener("install", () => worker.skipWaiting());
worker.addEventListener("activate", (event) => event.waitUntil(emptyCaches()));
worker.addEventListener("fetch", (event) => {
  if (isAppFile(event.request)) event.respondWith(answer(event));
});

export {};
