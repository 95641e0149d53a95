import { AsyncLocalStorage } from "node:async_hooks";
import { stored } from "./state";

const length = 86_400_000;
const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10);

/** How far the bank's time is ahead of the machine's, in ms, and the first day that hasn't been closed. */
const clock = stored(() => ({ ahead: 0, open: dayOf(Date.now()) }));

/**
 * The bank's time, which can be moved forward. Whatever lasts for minutes, such as a session or a code, uses the machine's time:
 * `Date.now()`.
 */
export const now = (): Date => new Date(Date.now() + clock.ahead);

export const today = (): string => dayOf(now().getTime());

const work: (() => void)[] = [];

/** Adds work that the bank does at the end of each day: `daily(payWhatIsDue)`. */
export const daily = (run: () => void): void => void work.push(run);

let isEnding = false;

/** Closes the days that are over, one after the other, so that their entries get the right date. */
export function catchUp(): void {
  const { ahead } = clock;
  const present = today();
  isEnding = true;
  try {
    for (; clock.open < present; clock.open = dayOf(Date.parse(clock.open) + length)) {
      clock.ahead = Date.parse(clock.open) + length - 1000 - Date.now();
      for (const run of work) run();
    }
  } finally {
    isEnding = false;
    clock.ahead = ahead;
  }
}

/** Moves the bank's time forward. What is due on these days is done at the next request. */
export function moveOn(days: number): void {
  clock.ahead += days * length;
}

const callDay = new AsyncLocalStorage<string>();

/**
 * The day on which the maker sent a request, however long its approvers take. Payment dates and start dates are checked against it.
 * Use `today` for what happens on approval, and to check if something has ended in the meantime, e.g. a contract or an offer.
 */
export const dayAsked = (): string => callDay.getStore() ?? today();

/** Carries out what was requested on an earlier day. */
export const askedOn = <T>(day: string, run: () => T): T => callDay.run(day.slice(0, 10), run);

/**
 * True if something is done later than its maker requested it, after an approval or at the end of a day. Other users may then read the
 * outcome.
 */
export const isLater = (): boolean => isEnding || callDay.getStore() !== undefined;
