import { autorun, observable } from "mobx";

/** How many calls the user waits for. Those whose caller shows that itself aren't counted. */
export const pendingCalls = observable.box(0);

let underWay = 0;
let updated = Date.now();

/** When the bank was last done with all that it was asked. */
export const lastUpdated = (): number => updated;

export async function pending<T>(call: Promise<T>, hidden = false): Promise<T> {
  const change = hidden ? 0 : 1;
  underWay++;
  pendingCalls.set(pendingCalls.get() + change);
  try {
    return await call;
  } finally {
    pendingCalls.set(Math.max(0, pendingCalls.get() - change)); // it may be an earlier page's
    if (--underWay === 0) updated = Date.now();
  }
}

/** How long what can wait does so, when the bank is slow. */
const longestWait = 2000;

/**
 * Resolves once the user waits for nothing any more, and hasn't for some milliseconds: what can wait leaves the connection to what he wants to
 * see.
 */
export const atRest = (milliseconds = 0): Promise<void> =>
  new Promise((resolve) => {
    let timer: ReturnType<typeof setTimeout>;
    const stop = autorun(() => {
      clearTimeout(timer);
      timer = setTimeout(
        () => {
          stop();
          resolve();
        },
        pendingCalls.get() ? longestWait : milliseconds,
      );
    });
  });
