import { enqueueTask } from "./background-tasks";

/** How fast the network has been: from the fastest class to the slowest, with the mean time of a file in ms that each stays below. */
const classes = [100, 300, Number.POSITIVE_INFINITY];
const measured: number[] = [];
let speed = 0;

/** Loads modules ahead of need: all at once on a fast network, in three steps on an average one, one by one on a slow one. */
export async function prefetch(modules: (() => Promise<unknown>)[]): Promise<void> {
  measure();
  const count = modules.length;
  const steps = [1, 3, count][speed]!;
  for (let step = 0; step < steps; step++)
    await inIdleTime(modules.slice(Math.floor((step * count) / steps), Math.floor(((step + 1) * count) / steps)));
}

/** A module that can't be loaded now is asked for again by the screen that needs it. */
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

/** Has the browser run a page ahead of need, where it can: it is there at once when the user goes to just this address. */
export function prerenderPage(address: string): void {
  if (!HTMLScriptElement.supports?.("speculationrules")) return;
  const rules = document.createElement("script");
  rules.type = "speculationrules";
  rules.textContent = JSON.stringify({ prerender: [{ urls: [address], eagerness: "immediate" }] });
  document.head.append(rules);
}

/** Waits until the user sees the page that the browser runs ahead. */
export const shown = async (): Promise<void> => {
  if (document.prerendering) await new Promise((seen) => document.addEventListener("prerenderingchange", seen, { once: true }));
};
