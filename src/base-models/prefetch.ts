import { enqueueTask } from "./background-tasks";

/** The classes of network speed, from the fastest to the slowest: the mean time for a file is below this limit, in ms. */
const classes = [100, 300, Number.POSITIVE_INFINITY];
const measured: number[] = [];
let speed = 0;

/** Loads modules in advance: all at once on a fast network, in three steps on an average one, one by one on a slow one. */
export async function prefetch(modules: (() => Promise<unknown>)[]): Promise<void> {
  measure();
  const count = modules.length;
  const steps = [1, 3, count][speed]!;
  for (let step = 0; step < steps; step++)
    await inIdleTime(modules.slice(Math.floor((step * count) / steps), Math.floor(((step + 1) * count) / steps)));
}

/** Loads modules while the page is idle. If one can't be loaded, the screen that needs it requests it again. */
const inIdleTime = (modules: (() => Promise<unknown>)[]) =>
  new Promise((done) => enqueueTask(() => Promise.allSettled(modules.map((load) => load())).then(done)));

function measure(): void {
  const files = performance.getEntriesByType("resource");
  const mean = files.reduce((sum, file) => sum + file.duration, 0) / files.length;
  measured.push(mean ? classes.findIndex((limit) => mean < limit) : speed);
  performance.clearResourceTimings();
  speed = Math.ceil(measured.reduce((sum, one) => sum + one, 0) / measured.length);
}

declare global {
  interface Document {
    readonly prerendering?: boolean;
  }
}

/** Lets the browser open a page in advance, if it can. The page is there at once if the user goes to exactly this address. */
export function prerenderPage(address: string): void {
  if (!HTMLScriptElement.supports?.("speculationrules")) return;
  const rules = document.createElement("script");
  rules.type = "speculationrules";
  rules.textContent = JSON.stringify({ prerender: [{ urls: [address], eagerness: "immediate" }] });
  document.head.append(rules);
}

/** If the browser has opened this page in advance, waits until the user sees it. */
export const shown = async (): Promise<void> => {
  if (document.prerendering) await new Promise((seen) => document.addEventListener("prerenderingchange", seen, { once: true }));
};
