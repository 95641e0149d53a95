import { makeAutoObservable, runInAction } from "mobx";
import { flushSync } from "react-dom";
import { ValidationTracker } from "../fields/validation-tracker";

/**
 * The user's progress in a form with several steps. It belongs to the view model, so that the user returns from the review to the step that
 * they left.
 */
export class Progress {
  /** The ID of the current step. If there is no such step, the first one is shown. */
  current = "";
  /** The entries, as JSON, when the form was first shown or last saved. As long as they are the same, leaving the form loses nothing. */
  untouched?: string;
  /** Checks what has to be accepted at the end. It's separate, as saving the form needs no consent. */
  readonly terms = new ValidationTracker();
  private readonly trackers = new Map<string, ValidationTracker>();

  /** `done` contains the IDs of the steps that are complete from the start. */
  constructor(public done: readonly string[] = []) {
    makeAutoObservable<this, "trackers">(
      this,
      { untouched: false, terms: false, trackers: false, show: false, isTouched: false },
      { autoBind: true },
    );
  }

  /** Call this once all entries so far have been saved, e.g. in a draft. */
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

  /**
   * Shows a step immediately, so that a field in it can take the focus. This isn't a MobX action, which would show the step only after it
   * has ended.
   */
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

  /** Checks all steps in the page, so that each shows its errors. If any are invalid, opens the first of them and returns false. */
  async check(): Promise<boolean> {
    const outcomes = await Promise.all([...this.trackers].map(async ([id, tracker]) => ({ id, isRight: await tracker.check() })));
    for (const { id, isRight } of outcomes) this.finish(id, isRight);
    const wrong = outcomes.find(({ isRight }) => !isRight);
    if (!wrong) return true;
    this.show(wrong.id);
    this.trackerOf(wrong.id).checkNow();
    return false;
  }

  /**
   * Returns true if all entries are complete, even if some are invalid. Otherwise opens the first step with an incomplete entry, e.g. half
   * a date.
   */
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
