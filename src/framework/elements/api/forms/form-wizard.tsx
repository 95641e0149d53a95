import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { nls as questions } from "@/resources/nls/cancel-questions";
import { nls as texts } from "@/resources/nls/form-wizard";
import { nls } from "@/resources/nls/generic";
import { useCall } from "../calls/use-call";
import { hasOpenRows } from "../fields/open-rows";
import { ValidationGroup } from "../fields/validation-group";
import { BackHandler, WayForward } from "./back-handler";
import type { FormButtonsProps } from "./form-buttons";
import { FormPage } from "./form-page";
import type { Progress } from "./progress";
import { canChoose, Steps } from "./steps";

export interface WizardStep {
  id: string;
  label: string;
  /** The fields. */
  content: () => ReactNode;
  /** The button that leads on, where it doesn't say "Next". */
  next?: string;
  /** Only "Next" and "Back" lead there. */
  closed?: boolean;
  /**
   * Keeps what was entered, once it is right. Where it fails or answers false, the user stays. Later steps build on it: unless all can be taken in any
   * order, whoever goes back goes through those that follow again.
   */
  keep?: () => unknown;
  /** The bank holds by it at once: there is no review. */
  sends?: boolean;
}

interface Props extends Pick<FormButtonsProps, "submit" | "onBack" | "onCancel" | "more"> {
  steps: readonly (WizardStep | false | null | undefined)[];
  progress: Progress;
  /** The steps can be taken in any order. */
  free?: boolean;
  /** All steps stay in the page, in any order: what was stored is checked as a whole, wherever its user is. */
  whole?: boolean;
  /** What follows on the last step, such as a review on a page of its own, where the row of steps names it. */
  ahead?: string;
  /** What has to be accepted before the form is sent, below the last step. */
  terms?: ReactNode;
  /** All that its user enters: he is asked before he leaves for the page before and loses it. */
  entered?: () => unknown;
  /** Runs when every step is done, and leads to the review of all. */
  onSubmit: () => unknown;
}

function useQuestion({ entered, progress }: Props): void {
  const dashboard = useDashboard();
  // Before a later step takes the browser's Back for itself.
  useLayoutEffect(() => {
    if (!entered) return;
    if (progress.untouched === undefined) progress.settle(entered());
    dashboard.beforeBack = () => {
      const now = entered();
      const isLost = progress.isTouched(now) || (typeof now === "object" && !!now && hasOpenRows(now));
      return isLost ? questions.back : undefined;
    };
  }, [dashboard, entered, progress]);
}

/** A form in steps. Each is checked before the next, and can be returned to. */
export const FormWizard = observer((props: Props) => {
  useQuestion(props);
  const { progress, whole, free = whole, ahead, terms, onSubmit, submit = nls.common.review, onBack } = props;
  const steps = props.steps.filter((step) => !!step);
  const at = Math.max(
    0,
    steps.findIndex(({ id }) => id === progress.current),
  );
  const step = steps[at]!;
  const last = steps.at(-1)!;
  const open = steps.filter(({ id }) => id !== step.id && !progress.done.includes(id));
  const tracker = progress.trackerOf(step.id);
  /** The ways to another step beside "Next". What belongs to that belongs to them, too: none passes by what a step keeps. */
  const [leave, leaving] = useCall(async (id: string) => {
    if (!free && steps.some(({ keep }) => keep)) {
      closeNotificationMessages();
      const before = steps.findIndex((other) => other.id === id);
      progress.done = steps.slice(0, before).map((other) => other.id);
    } else if (!whole) {
      if (!tracker.checkNow()) progress.finish(step.id, false);
      else if ((await step.keep?.()) === false) return;
    }
    progress.current = id;
    if (whole) tracker.check().then((isRight) => progress.finish(step.id, isRight));
  });
  const next = async () => {
    if ((await step.keep?.()) === false) return;
    progress.finish(step.id);
    if ((progress.current || steps[0]!.id) !== step.id) return; // the user has gone elsewhere meanwhile
    const following = open.find((other) => steps.indexOf(other) > at) ?? open[0];
    if (following) {
      progress.show(following.id);
      const isBehind = steps.indexOf(following) < at;
      if (isBehind && !(await progress.trackerOf(following.id).check())) showMessages(null, [texts.unfinished]);
      return;
    }
    if (whole && !(await progress.check())) return;
    if (!(await progress.terms.check())) {
      progress.show(last.id);
      progress.terms.checkNow();
      return;
    }
    await onSubmit();
  };
  const before = steps[at - 1];
  const back = before && (() => leave(before.id));
  const after = steps[at + 1];
  const forward = () => after && canChoose(after, { steps, done: progress.done, free }) && leave(after.id);
  return (
    <>
      {back && <BackHandler onBack={back} />}
      <WayForward onForward={forward} />
      <Steps
        steps={ahead ? [...steps, { id: "ahead", label: ahead, closed: true }] : steps}
        current={step.id}
        done={progress.done}
        free={free}
        onChoose={leave}
      />
      <FormPage
        key={whole ? undefined : step.id}
        tracker={tracker}
        submit={open.length ? (step.next ?? nls.common.next) : submit}
        sendsNothing={!step.sends}
        onSubmit={next}
        sealed={leaving}
        onBack={back ?? onBack}
        onCancel={props.onCancel}
        more={props.more}
      >
        {whole
          ? steps.map(({ id, content }) => (
              <div key={id} hidden={id !== step.id}>
                <ValidationGroup tracker={progress.trackerOf(id)}>{content()}</ValidationGroup>
              </div>
            ))
          : step.content()}
        {terms && (
          <div hidden={step !== last}>
            <ValidationGroup tracker={progress.terms}>{terms}</ValidationGroup>
          </div>
        )}
      </FormPage>
    </>
  );
});
