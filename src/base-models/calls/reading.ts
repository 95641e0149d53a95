import { isObservableObject, makeObservable, observable, observableRef, runInAction, toJS, when } from "mobx";
import { answering, closeAnswers } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { showErrorsWhile, skipReadCache } from "@/base-models/service-base";
import { patience } from "./unless-late";

/** The result of parallel reads of which some failed or are late. It's shown, and the user can try the others again. */
export class PartialResult<T> {
  constructor(
    readonly value: T,
    /** The result once the late reads have arrived, which then replaces this one. Undefined if none was late. */
    readonly whole?: Promise<T | PartialResult<T>>,
  ) {}
}

class Late extends FailedCall {
  constructor() {
    super(0, undefined, undefined, "timeout");
  }
}

/**
 * Fails 15 seconds after the first of these parallel reads has succeeded. `Promise.race([read, tooLate(reads)])` waits no longer than
 * that for a slow one.
 */
export function tooLate(reads: readonly Promise<unknown>[]): Promise<never> {
  const late = Promise.any(reads).then(async () => {
    await new Promise((resolve) => setTimeout(resolve, patience));
    throw new Late();
  });
  late.catch(() => {}); // prevents an unhandled rejection if all reads have arrived by then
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

/**
 * Joins lists that are read in parallel. If some fail or are late, the others are returned as `PartialResult`, and the user can try again.
 */
export function readLists<T>(lists: Lists<T>): Promise<readonly T[] | PartialResult<readonly T[]>> {
  const late = tooLate(lists);
  return join(
    lists.map((list) => Promise.race([list, late])),
    lists,
  );
}

/** Something that is read from the bank, with its state: loading, loaded or failed. */
export class Reading<T, Args extends unknown[] = []> {
  value: T | undefined = undefined;
  busy = false;
  failed = false;
  /** True if the bank refused to answer and gave a reason. */
  refused = false;
  /** True if some of several reads failed or are late. */
  partial = false;
  /** True while late reads may still arrive. */
  late = false;
  /** The arguments of the latest read. Null before the first one and after `clear`. */
  args: Args | null = null;
  /** A copy of the record as the bank returned it, for forms that edit `value`. Undefined if `value` isn't observable. */
  asRead: unknown;
  /** True if a read had failed when `clear` was called. The next read then bypasses the cache, which may still hold that failure. */
  private hasFailed = false;
  /** The latest read. The callers of an overtaken one wait for it. */
  private latest: Promise<void> = Promise.resolve();
  /** True until the latest read is overtaken or cleared. */
  private counts = () => false;

  constructor(
    private readonly call: (...args: Args) => Promise<T | PartialResult<T>>,
    private readonly onAnswer?: (answer: never, asked: Args) => void,
  ) {
    makeObservable(this, {
      value: observableRef,
      busy: observable,
      failed: observable,
      refused: observable,
      partial: observable,
      late: observable,
    });
  }

  /**
   * Reads, or reads again. The previous value stays until the response arrives, unless the arguments have changed. Messages about the
   * previous read close at once. If a later read overtakes this one, its response is ignored, and the returned promise waits for the later
   * one.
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

  /** Reads unless there is a value already. */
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
        this.late = false;
        this.refused = error instanceof FailedCall && error.isRefused;
      }
      if (!(error instanceof FailedCall)) throw error; // messages about failed requests are shown by the service layer
      if (!counts()) return this.latest;
    } finally {
      if (counts()) this.busy = false;
    }
  }

  private take(answer: T | PartialResult<T>, args: Args, counts: () => boolean): void {
    const late = answer instanceof PartialResult ? answer.whole : undefined;
    runInAction(() => {
      this.late = !!late;
      this.partial = answer instanceof PartialResult;
      this.failed = this.partial || answer === undefined; // undefined: the response doesn't contain what was requested
      this.value = answer instanceof PartialResult ? answer.value : answer;
      this.asRead = isObservableObject(this.value) ? toJS(this.value) : undefined;
      if (this.value !== undefined) answering([counts], () => this.onAnswer?.(this.value as never, args));
    });
    late
      ?.then((whole) => counts() && this.take(whole, args, counts))
      .catch(() => {
        if (counts()) runInAction(() => Object.assign(this, { late: false })); // the value stays partial
      });
  }

  /**
   * Reads and returns the value. If that fails, it waits until the user has tried again successfully, so that a form never starts without
   * its initial values.
   */
  readValue = async (...args: Args): Promise<T> => {
    this.read(...args);
    await when(() => !this.busy && this.value !== undefined);
    return this.value!;
  };

  /**
   * A function that requests the same again and returns the result. It keeps the present arguments, even if something else is read here
   * later.
   */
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

  /** Removes the value, and ignores the response to a read that is still pending. */
  clear = (): void => {
    this.hasFailed ||= this.failed;
    this.args = null;
    this.latest = Promise.resolve();
    this.value = undefined;
    this.busy = false;
    this.failed = false;
    this.refused = false;
    this.partial = false;
    this.late = false;
  };
}

/** The value and state that elements take: those of a reading, or derived from one. */
export type ReadingState<T> = Pick<Reading<T>, "value" | "busy" | "failed" | "retry"> & Partial<Pick<Reading<T>, "late">>;

/** Derives the rows of a table or list from a reading: `rows={rowsFrom(vm.use, ({ budgets }) => budgets)}`. */
export const rowsFrom = <T, Row>(
  { value, busy, failed, late, retry }: ReadingState<T>,
  make: (value: T) => readonly Row[] | undefined,
): ReadingState<readonly Row[]> => ({ value: value && make(value), busy, failed, late, retry });

/**
 * Creates a reading. `onAnswer` runs for each value that is still wanted. Changes to fields or texts that follow from a value belong there:
 * `call` must do nothing but read, as it may be overtaken.
 */
export const reading = <T, Args extends unknown[] = []>(
  call: (...args: Args) => Promise<T | PartialResult<T>>,
  onAnswer?: (answer: NoInfer<T>, asked: NoInfer<Args>) => void,
): Reading<T, Args> => new Reading(call, onAnswer);
