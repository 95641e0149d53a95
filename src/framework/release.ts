import { observable } from "mobx";

/** The bank's server has another release of the app than the one that runs here. */
export const outdated = observable.box(false);

/** What came of code that couldn't be loaded. */
const lost = new WeakSet<Error>();
export const isCodeLost = (error: unknown): boolean => lost.has(error as Error);

let check: Promise<void> | null = null;

/** After a release the files of the one before are gone. The start page names those that are there now. */
export const checkRelease = (): Promise<void> => {
  check ??= compareReleases().finally(() => {
    check = null;
  });
  return check;
};

async function compareReleases(): Promise<void> {
  const own = document.querySelector("script[type=module][src]")?.getAttribute("src");
  if (!own) return;
  const page = await fetch(location.pathname, { cache: "no-store" }).catch(() => null);
  if (page?.ok && !(await page.text()).includes(own)) outdated.set(true);
}

// Whatever asks for code that isn't there: a screen, a part of one, a button.
window.addEventListener("vite:preloadError", ({ payload }) => {
  lost.add(payload);
  checkRelease();
});
