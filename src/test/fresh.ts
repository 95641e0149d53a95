import { afterAll, vi } from "vitest";

// Test files share a worker and its libraries, which makes them ten times as fast. Each starts with an empty page, and loads the app's
// modules again.
vi.resetModules();
vi.useRealTimers();
vi.unstubAllGlobals();
vi.unstubAllEnvs();

sessionStorage.clear();
localStorage.clear();
(window as unknown as { happyDOM: { setURL(url: string): void } }).happyDOM.setURL("http://localhost:3000/");
document.title = "";
document.body.replaceChildren();
for (const root of [document.documentElement, document.body]) for (const name of root.getAttributeNames()) root.removeAttribute(name);

const worker = globalThis as {
  listen?: typeof window.addEventListener;
  listening?: AbortController;
  timers?: Set<NodeJS.Timeout>;
  clock?: DateConstructor;
};

// Balances, due dates and lists depend on the date. For tests, it is always a Wednesday at noon when they start. With NOW=2028-02-29T12:00
// they start at another time: only tests of figures and dates may fail.
worker.clock ??= Date;
const { clock } = worker;
const ahead = new clock(process.env.NOW ?? "2027-03-24T12:00").getTime() - clock.now();
const now = () => clock.now() + ahead;
globalThis.Date = new Proxy(clock, {
  apply: () => new clock(now()).toString(),
  construct: (_, given: [], of) => Reflect.construct(clock, given.length ? given : [now()], of),
  get: (_, key) => (key === "now" ? now : Reflect.get(clock, key)),
});

// The previous file's modules receive no more events from the window.
worker.listen ??= window.addEventListener;
worker.listening?.abort();
worker.listening = new AbortController();
const { listen, listening } = worker;
window.addEventListener = (type: string, listener: EventListenerOrEventListenerObject, options?: boolean | AddEventListenerOptions) => {
  const given = typeof options === "object" ? options : { capture: options };
  const signal = AbortSignal.any([listening.signal, ...(given.signal ? [given.signal] : [])]);
  listen.call(window, type, listener, { ...given, signal });
};

// A file's timers are cleared when its tests have ended.
if (!worker.timers) {
  const timers = new Set<NodeJS.Timeout>();
  const { setTimeout: start } = globalThis;
  worker.timers = timers;
  globalThis.setTimeout = Object.assign((...given: Parameters<typeof start>) => {
    const timer = start(...given);
    timers.add(timer);
    return timer;
  }, start);
}
afterAll(() => {
  for (const timer of worker.timers ?? []) clearTimeout(timer);
  worker.timers?.clear();
});
