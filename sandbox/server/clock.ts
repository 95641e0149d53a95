import { AsyncLocalStorage } from "node:async_hooks";
import { stored } from "./state";

const length = 86_400_000;
const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10);

/** How far the bank's time is ahead of the machine's, and the first day that isn't over. */
const clock = stored(() => ({ ahead: 0, open: dayOf(Date.now()) }));

/** The bank's time, which can be moved on. What lasts for minutes, such as a session or a code, goes by the machine's: `Date.now()`. */
export const now = (): Date => new Date(Date.now() + clock.ahead);

export const today = (): string => dayOf(now().getTime());

const work: (() => void)[] = [];

/** What the bank does by itself at the end of each day: `daily(payWhatIsDue)`. */
export const daily = (run: () => void): void => void work.push(run);

let isEnding = false;

/** Ends the days that are over, one after the other: what is booked then bears its own day. */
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

/** Lets days pass at the bank. What is due on them is done at the next call. */
export function moveOn(days: number): void {
  clock.ahead += days * length;
}

const callDay = new AsyncLocalStorage<string>();

/**
 * The day by which it is judged when something is to be paid or to begin: the one on which its maker sent it, however long its approvers take.
 * What happens then, happens `today`, and so is judged what must not be over by then: a contract, an offer.
 */
export const dayAsked = (): string => callDay.getStore() ?? today();

/** Runs what was asked for on an earlier day. */
export const askedOn = <T>(day: string, run: () => T): T => callDay.run(day.slice(0, 10), run);

/** Whether something is done for its maker later, after an approval or at the end of a day: others may read what comes of it. */
export const isLater = (): boolean => isEnding || callDay.getStore() !== undefined;
