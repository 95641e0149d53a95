import { isObservableObject, makeObservable, observable, observableRef, runInAction, toJS, when } from "mobx";
import { answering, closeAnswers } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { showErrorsWhile, skipReadCache } from "@/base-models/service-base";
import { patience } from "./unless-late";

/** The result of several reads of which others failed. It is shown, and the user can try the others again. */
export class PartialResult<T> {
  constructor(
    readonly value: T,
    /** The result with those that were only late. It replaces this one as soon as it is there. */
    readonly whole?: Promise<T | PartialResult<T>>,
  ) {}
}

class Late extends FailedCall {
  constructor() {
    super(0, undefined, undefined, "timeout");
  }
}

/** Fails three seconds after the first of these parallel reads is there: `Promise.race([read, tooLate(reads)])` waits no longer for one of them. */
export function tooLate(reads: readonly Promise<unknown>[]): Promise<never> {
  const late = Promise.any(reads).then(async () => {
    await new Promise((resolve) => setTimeout(resolve, patience));
    throw new Late();
  });
  late.catch(() => {}); // it is of interest only to reads that aren't there yet
  return late;
}

type Lists<T> = readonly Promise<readonly T[]>[];

async function join<T>(lists: Lists<T>, all?: Lists<T>): Promise<readonly T[] | PartialResult<readonly T[]>> {
  const ends = await Promise.allSettled(lists);
  const found = ends.flatMap((end) => (end.status === "fulfilled" ? end.value : []));
  const failure = ends.find((end) => end.status === "rejected");
  if (!failure) return found;
  if (ends.every((end) => end.status === "rejected") || !(failure.reason instanceof FailedCall)) throw failure.reason;
  const isLate = ends.some((end) => end.status === "rejected" && end.reason instanceof Late);
  return new PartialResult(found, isLate && all ? join(all) : undefined);
}

/** Joins lists that are read in parallel. If some fail or are late, the others are returned as `PartialResult`, and the user can try again. */
export function readLists<T>(lists: Lists<T>): Promise<readonly T[] | PartialResult<readonly T[]>> {
  const late = tooLate(lists);
  return join(
    lists.map((list) => Promise.race([list, late])),
    lists,
  );
}

/** What is read from the bank: on its way, there, or failed. */
export class Reading<T, Args extends unknown[] = []> {
  value: T | undefined = undefined;
  busy = false;
  failed = false;
  /** It failed since the bank doesn't tell this, and has said why. */
  refused = false;
  /** Something has failed, but not all. */
  partial = false;
  /** What it was read about last. */
  args: Args | null = null;
  /** Of a record that is edited: as the bank has told it. */
  asRead: unknown;
  /** Something failed before it was cleared: the next read is a new try, not that failure, which may still be shared. */
  private hasFailed = false;
  /** The read that counts. */
  private latest: Promise<void> = Promise.resolve();
  /** Whether that is the one which was made last. */
  private counts = () => false;

  constructor(
    private readonly call: (...args: Args) => Promise<T | PartialResult<T>>,
    private readonly onAnswer?: (answer: never, asked: Args) => void,
  ) {
    makeObservable(this, { value: observableRef, busy: observable, failed: observable, refused: observable, partial: observable });
  }

  /**
   * Reads, anew too. What was there stays until the answer has come, unless it was about something else; what was said of it, such as why it
   * couldn't be read, goes at once. An answer that is overtaken by a later read is dropped, and who waits for it waits for that one.
   */
  read = (...args: Args): Promise<void> => {
    closeAnswers(this.counts);
    if (this.args || this.hasFailed) skipReadCache();
    if (JSON.stringify(args) !== JSON.stringify(this.args)) this.value = undefined;
    this.args = args;
    this.busy = true;
    this.failed = false;
    this.refused = false;
    this.partial = false;
    this.counts = () => this.args === args;
    this.latest = this.ask(args);
    return this.latest;
  };

  /** Reads it unless it is there. */
  readOnce = async (...args: Args): Promise<void> => {
    if (this.value === undefined) await this.read(...args);
  };

  private async ask(args: Args): Promise<void> {
    const { counts } = this;
    try {
      const answer = await showErrorsWhile(counts, () => this.call(...args));
      if (!counts()) return this.latest;
      this.take(answer, args, counts);
    } catch (error) {
      if (counts()) {
        this.failed = true;
        this.refused = error instanceof FailedCall && error.isRefused;
      }
      if (!(error instanceof FailedCall)) throw error; // the user has read the server's message already
      if (!counts()) return this.latest;
    } finally {
      if (counts()) this.busy = false;
    }
  }

  private take(answer: T | PartialResult<T>, args: Args, counts: () => boolean): void {
    runInAction(() => {
      this.partial = answer instanceof PartialResult;
      this.failed = this.partial || answer === undefined; // the bank has answered, but without what was asked for
      this.value = answer instanceof PartialResult ? answer.value : answer;
      this.asRead = isObservableObject(this.value) ? toJS(this.value) : undefined;
      if (this.value !== undefined) answering([counts], () => this.onAnswer?.(this.value as never, args));
    });
    if (answer instanceof PartialResult) answer.whole?.then((whole) => counts() && this.take(whole, args, counts)).catch(() => {}); // it stays partial
  }

  /** Reads, and goes on once there is an answer, also where the user had to ask for it again: what a form begins with isn't left out then. */
  readValue = async (...args: Args): Promise<T> => {
    this.read(...args);
    await when(() => !this.busy && this.value !== undefined);
    return this.value!;
  };

  /** Asks the bank once more about the same, whatever is read here by then. */
  get refetch(): () => Promise<T> {
    const { args: asked } = this;
    return async () => {
      const answer = await this.call(...asked!);
      return answer instanceof PartialResult ? answer.value : answer;
    };
  }

  retry = (): void => {
    if (this.args) this.read(...this.args);
  };

  /** Forgets what was read, and what is still on its way. */
  clear = (): void => {
    this.hasFailed ||= this.failed;
    this.args = null;
    this.latest = Promise.resolve();
    this.value = undefined;
    this.busy = false;
    this.failed = false;
    this.refused = false;
    this.partial = false;
  };
}

/** A reading, or what is made of one, as elements take it. */
export type ReadingState<T> = Pick<Reading<T>, "value" | "busy" | "failed" | "retry">;

/** The rows that are made of what was read: `rows={rowsFrom(vm.use, ({ budgets }) => budgets)}`. */
export const rowsFrom = <T, Row>(
  { value, busy, failed, retry }: ReadingState<T>,
  make: (value: T) => readonly Row[] | undefined,
): ReadingState<readonly Row[]> => ({ value: value && make(value), busy, failed, retry });

/**
 * `onAnswer` runs for each answer that counts. What is to follow from an answer, in a field or in words, stands there: the call itself only reads, as
 * it may be overtaken.
 */
export const reading = <T, Args extends unknown[] = []>(
  call: (...args: Args) => Promise<T | PartialResult<T>>,
  onAnswer?: (answer: NoInfer<T>, asked: NoInfer<Args>) => void,
): Reading<T, Args> => new Reading(call, onAnswer);
