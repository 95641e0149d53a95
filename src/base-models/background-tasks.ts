const tasks: (() => void)[] = [];
let requested = false;

/** How long a task may wait for an idle moment, and how long such a moment is if the web view can't tell, in ms. */
const longestWait = 1000;
const slice = 50;

/** Runs a function when the page is idle, after those that were queued before it. */
export function enqueueTask<Data = void>(handler: (data: Data) => unknown, data?: Data): void {
  tasks.push(() => handler(data as Data));
  if (!requested) request();
}

function request(): void {
  requested = true;
  if ("requestIdleCallback" in window) {
    requestIdleCallback(work, { timeout: longestWait });
    return;
  }
  const end = performance.now() + slice;
  setTimeout(() => work({ didTimeout: false, timeRemaining: () => Math.max(0, end - performance.now()) }), 1);
}

function work(idle: IdleDeadline): void {
  while (tasks.length && (idle.didTimeout || idle.timeRemaining() > 0)) {
    try {
      tasks.shift()!();
    } catch (error) {
      console.error(error); // the next tasks still run
    }
  }
  requested = false;
  if (tasks.length) request();
}
