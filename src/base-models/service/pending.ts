import { autorun, type IObservableValue, observable } from "mobx";

/** The number of calls that the user is waiting for. Those with a busy indicator of their own aren't counted. */
export const pendingCalls = observable.box(0);

/** The number of all pending calls, including those with a busy indicator of their own. */
const allCalls = observable.box(0);

let updated = Date.now();

/** When the bank had last answered all calls, as a timestamp in ms. */
export const lastUpdated = (): number => updated;

export async function pending<T>(call: Promise<T>, hidden = false): Promise<T> {
  const change = hidden ? 0 : 1;
  allCalls.set(allCalls.get() + 1);
  pendingCalls.set(pendingCalls.get() + change);
  try {
    return await call;
  } finally {
    pendingCalls.set(Math.max(0, pendingCalls.get() - change)); // the call may be an earlier page's, from before the count was reset
    allCalls.set(allCalls.get() - 1);
    if (!allCalls.get()) updated = Date.now();
  }
}

/** How long less urgent work waits if the bank is slow, in ms. */
const longestWait = 2000;

/**
 * Resolves after this time without calls, or once they have taken longer than `patience`. Each call that starts or ends restarts the wait,
 * but calls don't prolong it beyond `latest`.
 */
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
 * Resolves once the user hasn't been waiting for anything for this long, in ms, or if the bank takes too long. Use it for work that can
 * wait, so that what the user wants to see is loaded first.
 */
export const whenIdle = (milliseconds = 0): Promise<void> => without(pendingCalls, milliseconds, longestWait);

/**
 * Resolves once the bank has answered all calls, including those with a busy indicator of their own, or after two seconds at the latest.
 */
export const whenAnswered = (patience = longestWait): Promise<void> => without(allCalls, 50, patience, Date.now() + longestWait);
