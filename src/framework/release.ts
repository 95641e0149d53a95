import { observable } from "mobx";

/** The bank's server has another release of the app than the one that runs here. */
export const outdated = observable.box(false);

/** After a release the files of the one before are gone. The start page names those that are there now. */
export async function checkRelease(): Promise<void> {
  const own = document.querySelector("script[type=module][src]")?.getAttribute("src");
  if (!own) return;
  const page = await fetch(location.pathname, { cache: "no-store" }).catch(() => null);
  if (page?.ok && !(await page.text()).includes(own)) outdated.set(true);
}
