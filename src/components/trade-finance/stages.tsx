import { makeAutoObservable } from "mobx";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import type { FormButtonsProps } from "@/framework/elements/api/forms/form-buttons";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { Steps } from "@/framework/elements/api/forms/steps";
import { nls } from "@/resources/nls/generic";

/** How far a form in stages has come. It belongs to the view model, so that the way back from a review leads to where the user was. */
export class Stages {
  /** The present stage's id; the first stage where there is none. */
  current = "";
  readonly terms = new ValidationTracker();
  private readonly trackers = new Map<string, ValidationTracker>();

  /** `done` are the stages that were right when the record was saved. */
  constructor(public done: readonly string[] = []) {
    makeAutoObservable<this, "trackers">(this, { terms: false, trackers: false }, { autoBind: true });
  }

  trackerOf(id: string): ValidationTracker {
    if (!this.trackers.has(id)) this.trackers.set(id, new ValidationTracker());
    return this.trackers.get(id)!;
  }

  /** Shows a stage at once, so that a field in it can take the focus. */
  show(id: string): void {
    flushSync(() => {
      this.current = id;
    });
  }

  /** Leaves the present stage, which is done if all of it is right. */
  async leave(from: string, to: string): Promise<void> {
    this.current = to;
    this.finish(from, await this.trackerOf(from).check());
  }

  finish(id: string, isRight = true): void {
    this.done = [...this.done.filter((other) => other !== id), ...(isRight ? [id] : [])];
  }

  /** Checks every stage, so that each says what is wrong in it, and leads to the first that isn't right. */
  async check(): Promise<boolean> {
    const outcomes = await Promise.all([...this.trackers].map(async ([id, tracker]) => ({ id, isRight: await tracker.check() })));
    this.done = outcomes.flatMap(({ id, isRight }) => (isRight ? id : []));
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

export interface Stage {
  id: string;
  label: string;
  content: () => ReactNode;
}

interface Props extends Pick<FormButtonsProps, "submit" | "onBack" | "onCancel" | "more"> {
  stages: readonly (Stage | false)[];
  progress: Stages;
  /** What has to be accepted before the form is sent, below the last stage. Saving it needs no consent. */
  terms?: ReactNode;
  /** Runs when every stage is right and the terms are accepted. */
  onSubmit: () => unknown;
}

/** A form in stages that can be taken in any order. All of them stay in the page: a stored record is checked as a whole, wherever its user is. */
export const StagedForm = observer(({ progress, terms, onSubmit, submit = nls.common.review, onBack, ...props }: Props) => {
  const stages = props.stages.filter((stage) => !!stage);
  const at = Math.max(
    0,
    stages.findIndex(({ id }) => id === progress.current),
  );
  const { id: current } = stages[at]!;
  const last = stages.at(-1)!.id;
  const open = stages.filter(({ id }) => id !== current && !progress.done.includes(id));
  const next = async () => {
    progress.finish(current);
    if ((progress.current || stages[0]!.id) !== current) return; // the user has gone elsewhere while it was checked
    const following = open.find((stage) => stages.indexOf(stage) > at) ?? open[0];
    if (following) {
      progress.current = following.id;
      return;
    }
    if (!(await progress.check())) return;
    if (!(await progress.terms.check())) {
      progress.show(last);
      progress.terms.checkNow();
      return;
    }
    await onSubmit();
  };
  const before = stages[at - 1];
  return (
    <>
      <Steps steps={stages} current={current} done={progress.done} free onChoose={(id) => progress.leave(current, id)} />
      <FormPage
        tracker={progress.trackerOf(current)}
        submit={open.length ? nls.common.next : submit}
        onSubmit={next}
        onBack={before ? () => progress.leave(current, before.id) : onBack}
        onCancel={props.onCancel}
        more={props.more}
      >
        {stages.map(({ id, content }) => (
          <div key={id} hidden={id !== current}>
            <ValidationGroup tracker={progress.trackerOf(id)}>{content()}</ValidationGroup>
          </div>
        ))}
        {terms && (
          <div hidden={current !== last}>
            <ValidationGroup tracker={progress.terms}>{terms}</ValidationGroup>
          </div>
        )}
      </FormPage>
    </>
  );
});
