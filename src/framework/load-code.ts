/** The files that are there or on their way, by address. */
const files = new Map<string, Promise<unknown>>();

for (const { href } of document.querySelectorAll<HTMLLinkElement>("link[rel=modulepreload], link[rel=stylesheet]"))
  files.set(href, Promise.resolve());

/** Has the browser keep a script for the import. A failed preload, too, would be remembered. */
async function fetchScript(address: string): Promise<unknown> {
  const answer = await fetch(address);
  if (!answer.ok) throw new TypeError(`${address}: ${answer.status}`);
  return answer.arrayBuffer();
}

const addStyles = (address: string) =>
  new Promise((resolve, reject) => {
    const link = document.createElement("link");
    Object.assign(link, { rel: "stylesheet", crossOrigin: "", href: address, onload: resolve });
    link.onerror = () => {
      link.remove();
      reject(new TypeError(`${address} is missing`));
    };
    document.head.append(link);
  });

function fetchFile(file: string): Promise<unknown> {
  const address = new URL(`/${file}`, location.href).href;
  const place = files.get(address) ?? (file.endsWith(".css") ? addStyles : fetchScript)(address);
  files.set(address, place);
  place.catch(() => files.delete(address)); // the next try asks for it anew
  return place;
}

/**
 * Imports code once all its files are there: a browser remembers an import that has failed, and never asks for its file again. The build puts this
 * around each import of what loads later, with the files that it needs.
 */
export async function __vitePreload<Code>(load: () => Promise<Code>, needed: string[] = []): Promise<Code> {
  try {
    await Promise.all(needed.map(fetchFile));
    return await load();
  } catch (payload) {
    dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload }));
    throw payload;
  }
}
