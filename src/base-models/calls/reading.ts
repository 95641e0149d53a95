import { isObservableObject, makeObservable, observable, observableRef, toJS, when } from "mobx";
import { FailedCall } from "@/base-models/request";
import { readAgain } from "@/base-models/service-base";

/** What came of several reads of which others failed. It is shown, and the others can be tried again. */
export class Partly<T> {
  constructor(readonly value: T) {}
}

/** Reads lists side by side: one that fails doesn't take the others with it. */
export async function readLists<T>(lists: readonly Promise<readonly T[]>[]): Promise<readonly T[] | Partly<readonly T[]>> {
  const ends = await Promise.allSettled(lists);
  const found = ends.flatMap((end) => (end.status === "fulfilled" ? end.value : []));
  const failure = ends.find((end) => end.status === "rejected");
  if (!failure) return found;
  if (ends.every((end) => end.status === "rejected") || !(failure.reason instanceof FailedCall)) throw failure.reason;
  return new Partly(found);
}

/** What is read from the bank: on its way, there, or failed. */
export class Reading<T, Args extends unknown[] = []> {
  value: T | undefined = undefined;
  busy = false;
  failed = false;
  /** Something has failed, but not all. */
  partial = false;
  /** What it was read about last. */
  asked: Args | null = null;
  /** Of a record that is edited: as the bank has told it. */
  asRead: unknown;

  constructor(private readonly call: (...args: Args) => Promise<T | Partly<T>>) {
    makeObservable(this, { value: observableRef, busy: observable, failed: observable, partial: observable });
  }

  /**
   * Reads, anew too. What was there stays until the answer has come, unless it was about something else. An answer that is overtaken by a
   * later read is dropped.
   */
  read = async (...args: Args): Promise<void> => {
    if (this.asked) readAgain();
    if (JSON.stringify(args) !== JSON.stringify(this.asked)) this.value = undefined;
    this.asked = args;
    this.busy = true;
    this.failed = false;
    this.partial = false;
    try {
      const answer = await this.call(...args);
      if (this.asked !== args) return;
      this.partial = answer instanceof Partly;
      this.failed = this.partial || answer === undefined; // the bank has answered, but without what was asked for
      this.value = answer instanceof Partly ? answer.value : answer;
      this.asRead = isObservableObject(this.value) ? toJS(this.value) : undefined;
    } catch (error) {
      if (this.asked === args) this.failed = true;
      if (!(error instanceof FailedCall)) throw error; // the user has read the server's message already
    } finally {
      if (this.asked === args) this.busy = false;
    }
  };

  /** Reads, and goes on once there is an answer, also where the user had to ask for it again: what a form begins with isn't left out then. */
  obtain = async (...args: Args): Promise<T> => {
    this.read(...args);
    await when(() => !this.busy && this.value !== undefined);
    return this.value!;
  };

  retry = (): void => {
    if (this.asked) this.read(...this.asked);
  };

  /** Forgets what was read, and what is still on its way. */
  clear = (): void => {
    this.asked = null;
    this.value = undefined;
    this.busy = false;
    this.failed = false;
    this.partial = false;
  };
}

export const reading = <T, Args extends unknown[] = []>(call: (...args: Args) => Promise<T | Partly<T>>): Reading<T, Args> =>
  new Reading(call);
