import { observable, reaction, runInAction } from "mobx";

const decisions = observable.box(0);

export const decided = (): void => runInAction(() => decisions.set(decisions.get() + 1));

/**
 * Calls `run` each time the user has decided on requests in a list, so that counts and lists next to it can be reloaded. Returns a function
 * that stops this.
 */
export const afterDecisions = (run: () => unknown): (() => void) =>
  reaction(
    () => decisions.get(),
    () => void run(),
  );
