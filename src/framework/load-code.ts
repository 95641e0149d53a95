/** By address, the files that are there or on their way, and the style sheets that are in the page. */
const files = new Map<string, Promise<unknown>>();
const sheets = new Map<string, Promise<unknown>>();
/** The scripts that have run, and by address the import by which others run now. */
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
 * In a private window, WebKit keeps for the import or the link only what another link has asked for: all else would come a second time. What such a
 * link has failed to get can be fetched there, unlike in Chromium, whose import would fail for good.
 */
const preloads = navigator.vendor.startsWith("Apple");

/** Has the browser keep a file for the import or the link. */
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
  place.catch(() => loading.delete(address)); // the next try begins anew
  return place;
}

/**
 * Imports what needs a script that another import is just running only when that has ended. All scripts wait for `resources/bundle.ts`, and WebKit
 * takes one that waits for one that has run: whoever imports it meanwhile finds nothing in it (https://bugs.webkit.org/show_bug.cgi?id=242740).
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
 * Imports code once all its files are there: a browser remembers what an import, a preload or a link has failed to get, and never asks for it again.
 * The build puts this around each import of what loads later, with the files that it needs.
 */
export async function __vitePreload<Code>(load: () => Promise<Code>, needed: string[] = []): Promise<Code> {
  try {
    const addresses = needed.map((file) => new URL(`/${file}`, location.href).href);
    await Promise.all(addresses.map((address) => once(files, address, fetchFile)));
    // They join the page in their order, whichever arrived first: later rules win.
    await Promise.all(addresses.filter((address) => address.endsWith(".css")).map((address) => once(sheets, address, addSheet)));
    return await inTurn(load, addresses);
  } catch (payload) {
    dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload }));
    throw payload;
  }
}

/** The same for `import(…).then(…)`: what is done with the code comes back as a function, whose failure isn't one to load it. */
export const __vitePreloadThunk = async <Done>(
  load: () => Promise<(() => Done) | undefined>,
  needed?: string[],
): Promise<Awaited<Done> | undefined> => await (await __vitePreload(load, needed))?.();
