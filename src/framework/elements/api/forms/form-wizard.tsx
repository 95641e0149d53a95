import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { closeNotificationMessages } from "@/framework/base-models/messages";
import { nls } from "@/resources/nls/generic";
import { ValidationTracker } from "../fields/validation-tracker";
import type { FormButtonsProps } from "./form-buttons";
import { FormPage } from "./form-page";
import { Steps } from "./steps";

export interface Step {
  id: string;
  label: string;
  /** The fields. */
  content: () => ReactNode;
  /** Keeps what was entered, once it is right. Where it fails or answers false, the user stays. */
  keep?: () => unknown;
}

/** How far a user has come. It belongs to the view model, so that the way back from a review leads to where the user was. */
export interface Progress {
  /** The present step's id; the first step where there is no such one. */
  current: string;
  done: readonly string[];
}

export const newProgress = (): Progress => ({ current: "", done: [] });

interface Props extends Pick<FormButtonsProps, "submit" | "onBack" | "onCancel" | "more"> {
  steps: readonly (Step | false | null | undefined)[];
  /** An observable record, made by `newProgress`. */
  progress: Progress;
  /** The steps can be taken in any order. */
  free?: boolean;
  /** Later steps build on earlier ones: who goes back goes through all that follow again. */
  strict?: boolean;
  /** Runs when every step is done. */
  onSubmit: () => unknown;
}

/** A form in steps. Each is checked before the next, and can be returned to. */
export const FormWizard = observer(({ progress, free, strict, onSubmit, submit = nls.common.review, onBack, ...props }: Props) => {
  const steps = props.steps.filter((step) => !!step);
  const at = Math.max(
    0,
    steps.findIndex(({ id }) => id === progress.current),
  );
  const step = steps[at]!;
  const open = steps.filter(({ id }) => id !== step.id && !progress.done.includes(id));
  const [tracker] = useState(() => new ValidationTracker());
  const leave = (id: string) => {
    if (strict) {
      closeNotificationMessages();
      progress.done = steps
        .slice(
          0,
          steps.findIndex((other) => other.id === id),
        )
        .map((other) => other.id);
    } else if (!tracker.checkNow()) progress.done = progress.done.filter((done) => done !== step.id);
    progress.current = id;
  };
  const next = async () => {
    if ((await step.keep?.()) === false) return;
    progress.done = [...new Set([...progress.done, step.id])];
    const following = open.find((other) => steps.indexOf(other) > at) ?? open[0];
    if (following) progress.current = following.id;
    else await onSubmit();
  };
  const before = steps[at - 1];
  return (
    <>
      <Steps steps={steps} current={step.id} done={progress.done} free={free} onChoose={leave} />
      <FormPage
        key={step.id}
        tracker={tracker}
        submit={open.length ? nls.common.next : submit}
        onSubmit={next}
        onBack={before ? () => leave(before.id) : onBack}
        onCancel={props.onCancel}
        more={props.more}
      >
        {step.content()}
      </FormPage>
    </>
  );
});
