import { observable } from "mobx";

/** True if the server has another release of the app than the one running here. */
export const outdated = observable.box(false);

/** The errors of code that couldn't be loaded. */
const lost = new WeakSet<Error>();
export const isCodeLost = (error: unknown): boolean => lost.has(error as Error);

let check: Promise<void> | null = null;

/** Checks whether the server has a new release. The files of the previous one are gone then. The page's HTML names the current ones. */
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

// This event is sent for any code that couldn't be loaded, e.g. for a screen, a part of one, or a button.
window.addEventListener("vite:preloadError", ({ payload }) => {
  lost.add(payload);
  checkRelease();
});
