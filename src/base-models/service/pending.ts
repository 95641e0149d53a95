import { autorun, type IObservableValue, observable } from "mobx";

/** How many calls the user waits for. Those whose caller shows that itself aren't counted. */
export const pendingCalls = observable.box(0);

/** All calls, also those whose caller shows by itself that the user waits. */
const allCalls = observable.box(0);

let updated = Date.now();

/** When the bank was last done with all that it was asked. */
export const lastUpdated = (): number => updated;

export async function pending<T>(call: Promise<T>, hidden = false): Promise<T> {
  const change = hidden ? 0 : 1;
  allCalls.set(allCalls.get() + 1);
  pendingCalls.set(pendingCalls.get() + change);
  try {
    return await call;
  } finally {
    pendingCalls.set(Math.max(0, pendingCalls.get() - change)); // it may be an earlier page's
    allCalls.set(allCalls.get() - 1);
    if (!allCalls.get()) updated = Date.now();
  }
}

/** How long what can wait does so, when the bank is slow. */
const longestWait = 2000;

/** Each call that comes or goes begins the patience anew, until the latest time. */
const without = (
  calls: IObservableValue<number>,
  milliseconds: number,
  patience: number,
  latest = Number.POSITIVE_INFINITY,
): Promise<void> =>
  new Promise((resolve) => {
    let timer: ReturnType<typeof setTimeout>;
    const stop = autorun(() => {
      clearTimeout(timer);
      timer = setTimeout(
        () => {
          stop();
          resolve();
        },
        calls.get() ? Math.min(patience, latest - Date.now()) : milliseconds,
      );
    });
  });

/**
 * Resolves once the user waits for nothing any more, and hasn't for some milliseconds: what can wait leaves the connection to what he wants to
 * see.
 */
export const whenIdle = (milliseconds = 0): Promise<void> => without(pendingCalls, milliseconds, longestWait);

/** Resolves once the bank has answered all that it was asked, also what a part of the page waits for by itself, or soon without. */
export const whenAnswered = (patience = longestWait): Promise<void> => without(allCalls, 50, patience, Date.now() + longestWait);
