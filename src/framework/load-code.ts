/** The files that are loaded or loading, and the style sheets that were added to the page, by address. */
const files = new Map<string, Promise<unknown>>();
const sheets = new Map<string, Promise<unknown>>();
/** The scripts that have run, and the imports by which others are running now, by address. */
const ran = new Set<string>();
const running = new Map<string, Promise<unknown>>();

for (const { href } of document.querySelectorAll<HTMLLinkElement>("link[rel=modulepreload], link[rel=stylesheet]")) {
  for (const loading of [files, sheets]) loading.set(href, Promise.resolve());
  ran.add(href);
}

const addLink = (link: Partial<HTMLLinkElement>) =>
  new Promise((onload, onerror) => {
    document.head.append(Object.assign(document.createElement("link"), { crossOrigin: "", onload, onerror, ...link }));
  });

/**
 * True in WebKit. In its private windows, an import or a style sheet only reuses files that a preload link has requested; others would be
 * downloaded twice. If a preload fails there, the file can still be fetched. In Chromium, its import would fail for good.
 */
const preloads = navigator.vendor.startsWith("Apple");

/** Downloads a file, so that the browser has it for the import or the style sheet that follows. */
async function fetchFile(href: string): Promise<void> {
  const preload = () => addLink({ rel: "preload", as: href.endsWith(".css") ? "style" : "script", href });
  if (preloads && (await preload().catch(() => null))) return;
  const answer = await fetch(href);
  if (!answer.ok) throw new TypeError(`${href}: ${answer.status}`);
  await answer.arrayBuffer();
}

const addSheet = (href: string) => addLink({ rel: "stylesheet", href });

function once(loading: typeof files, address: string, begin: (address: string) => Promise<unknown>): Promise<unknown> {
  const place = loading.get(address) ?? begin(address);
  loading.set(address, place);
  place.catch(() => loading.delete(address)); // the next try requests it again
  return place;
}

/**
 * Imports code, but first waits for other imports that are running one of its scripts. All scripts wait for `resources/bundle.ts`, and
 * WebKit treats a script that waits as one that has run: a second import would find nothing in it
 * (https://bugs.webkit.org/show_bug.cgi?id=242740).
 */
async function inTurn<Code>(load: () => Promise<Code>, addresses: string[]): Promise<Code> {
  const fresh = () => addresses.filter((address) => !ran.has(address));
  const before = () => fresh().flatMap((address) => running.get(address) ?? []);
  while (before().length) await Promise.allSettled(before());
  const own = fresh();
  const code = load();
  for (const address of own) running.set(address, code);
  try {
    await code;
    for (const address of own) ran.add(address);
  } finally {
    for (const address of own) running.delete(address);
  }
  return code;
}

/**
 * Imports code once all its files are there. If an import, a preload or a link has failed to get a file, browsers remember that and never
 * request it again. The build wraps this around each dynamic import and adds the files that it needs.
 */
export async function __vitePreload<Code>(load: () => Promise<Code>, needed: string[] = []): Promise<Code> {
  try {
    const addresses = needed.map((file) => new URL(`/${file}`, location.href).href);
    await Promise.all(addresses.map((address) => once(files, address, fetchFile)));
    // The style sheets are added in their own order, whichever arrived first, as later rules win.
    await Promise.all(addresses.filter((address) => address.endsWith(".css")).map((address) => once(sheets, address, addSheet)));
    return await inTurn(load, addresses);
  } catch (payload) {
    dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload }));
    throw payload;
  }
}

/**
 * The same for `import(…).then(…)`. `load` returns what `then` does as a function, so that its errors don't count as a failure to load the
 * code.
 */
export const __vitePreloadThunk = async <Done>(
  load: () => Promise<(() => Done) | undefined>,
  needed?: string[],
): Promise<Awaited<Done> | undefined> => await (await __vitePreload(load, needed))?.();
