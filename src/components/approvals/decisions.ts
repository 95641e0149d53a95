import { observable, reaction, runInAction } from "mobx";

const decisions = observable.box(0);

export const decided = (): void => runInAction(() => decisions.set(decisions.get() + 1));

/** For those who count what waits and what was decided, while a list beside them is worked off. Returns how to end it. */
export const afterDecisions = (run: () => unknown): (() => void) =>
  reaction(
    () => decisions.get(),
    () => void run(),
  );
