import { makeAutoObservable, runInAction } from "mobx";
import { flushSync } from "react-dom";
import { ValidationTracker } from "../fields/validation-tracker";

/** How far a user has come in a form of steps. It belongs to the view model, so that the way back from a review leads to where the user was. */
export class Progress {
  /** The present step's id; the first step where there is no such one. */
  current = "";
  /** What stood in the form when it was first shown, or when the last of it was kept: whoever leaves then loses nothing. */
  untouched?: string;
  /** What has to be accepted at the end. Saving the form needs no consent. */
  readonly terms = new ValidationTracker();
  private readonly trackers = new Map<string, ValidationTracker>();

  /** `done` are the steps that are right from the start. */
  constructor(public done: readonly string[] = []) {
    makeAutoObservable<this, "trackers">(
      this,
      { untouched: false, terms: false, trackers: false, show: false, isTouched: false },
      { autoBind: true },
    );
  }

  /** All that was entered so far is kept, such as in a draft. */
  settle(entered: unknown): void {
    this.untouched = JSON.stringify(entered);
  }

  isTouched(entered: unknown): boolean {
    return JSON.stringify(entered) !== this.untouched;
  }

  trackerOf(id: string): ValidationTracker {
    if (!this.trackers.has(id)) this.trackers.set(id, new ValidationTracker());
    return this.trackers.get(id)!;
  }

  /** Shows a step at once, so that a field in it can take the focus. As an action it would only do so once it's over. */
  show(id: string): void {
    flushSync(() =>
      runInAction(() => {
        this.current = id;
      }),
    );
  }

  finish(id: string, isRight = true): void {
    this.done = [...this.done.filter((other) => other !== id), ...(isRight ? [id] : [])];
  }

  /** Checks every step that is in the page, so that each says what is wrong in it, and leads to the first that isn't right. */
  async check(): Promise<boolean> {
    const outcomes = await Promise.all([...this.trackers].map(async ([id, tracker]) => ({ id, isRight: await tracker.check() })));
    for (const { id, isRight } of outcomes) this.finish(id, isRight);
    const wrong = outcomes.find(({ isRight }) => !isRight);
    if (!wrong) return true;
    this.show(wrong.id);
    this.trackerOf(wrong.id).checkNow();
    return false;
  }

  /** Whether all that the user has begun to enter is there, right or wrong. If not, leads to where it isn't. */
  async checkEntries(): Promise<boolean> {
    for (const [id, tracker] of this.trackers) {
      if (await tracker.checkEntries()) continue;
      this.show(id);
      await tracker.checkEntries(); // the field can take the focus now
      return false;
    }
    return true;
  }
}
