import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as wizardTexts } from "@/resources/nls/form-wizard";
import { nls as generic } from "@/resources/nls/generic";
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
  /** Returns the fields. */
  content: () => ReactNode;
  /** The text of the button that leads to the next step, if it isn't "Next". */
  next?: string;
  /** True if the step can't be chosen in the row of steps: only "Next" and "Back" lead there. */
  closed?: boolean;
  /**
   * Saves the entries once they are valid. If it fails or returns false, the user stays in the step. Later steps depend on what is saved:
   * unless the steps can be taken in any order, the user has to repeat them after going back.
   */
  keep?: () => unknown;
  /** True if the step sends something binding, without a review. */
  sends?: boolean;
}

interface Props extends Pick<FormButtonsProps, "submit" | "onBack" | "onCancel" | "more"> {
  steps: readonly (WizardStep | false | null | undefined)[];
  progress: Progress;
  /** True if the steps can be taken in any order. */
  free?: boolean;
  /**
   * True for a stored record that is checked as a whole: all steps stay in the page, can be taken in any order, and are checked wherever
   * the user is.
   */
  whole?: boolean;
  /** The name of what follows the last step, such as a review on a separate page, if the row of steps should include it. */
  ahead?: string;
  /** Fields below the last step, such as terms to accept before the form is sent. */
  terms?: ReactNode;
  /**
   * Returns everything that the user enters. If that has changed, the user is asked before they go back to the previous page and lose it.
   */
  entered?: () => unknown;
  /** Runs once all steps are done. It usually opens the review. */
  onSubmit: () => unknown;
}

function useQuestion({ entered, progress }: Props): void {
  const dashboard = useDashboard();
  // In a layout effect, as it has to be set before a later step takes over the browser's Back.
  useLayoutEffect(() => {
    if (!entered) return;
    if (progress.untouched === undefined) progress.settle(entered());
    dashboard.beforeBack = () => {
      const now = entered();
      const isLost = progress.isTouched(now) || (typeof now === "object" && !!now && hasOpenRows(now));
      return isLost ? cancelQuestions.back : undefined;
    };
  }, [dashboard, entered, progress]);
}

/** A form in steps. Each is checked before the next, and can be returned to. */
export const FormWizard = observer((props: Props) => {
  useQuestion(props);
  const { progress, whole, free = whole, ahead, terms, onSubmit, submit = generic.common.review, onBack } = props;
  const steps = props.steps.filter((step) => !!step);
  const at = Math.max(
    0,
    steps.findIndex(({ id }) => id === progress.current),
  );
  const step = steps[at]!;
  const last = steps.at(-1)!;
  const open = steps.filter(({ id }) => id !== step.id && !progress.done.includes(id));
  const tracker = progress.trackerOf(step.id);
  /**
   * Opens another step without "Next", e.g. from the row of steps. If steps save their entries and have a fixed order, that step and all
   * later ones have to be repeated. Otherwise the current step is checked, and unless the form is `whole`, a valid step saves its entries
   * first.
   */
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
    if ((progress.current || steps[0]!.id) !== step.id) return; // the user has chosen another step in the meantime
    const following = open.find((other) => steps.indexOf(other) > at) ?? open[0];
    if (following) {
      progress.show(following.id);
      const isBehind = steps.indexOf(following) < at;
      if (isBehind && !(await progress.trackerOf(following.id).check())) showMessages(null, [wizardTexts.unfinished]);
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
        submit={open.length ? (step.next ?? generic.common.next) : submit}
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
