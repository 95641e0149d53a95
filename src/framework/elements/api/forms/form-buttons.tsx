import { Button } from "@mantine/core";
import { type ReactNode, useEffect } from "react";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import { BesideSending, clickGuard, onlyOnce } from "../calls/click-guard";
import "../fields/after-press"; // a press counts though the button moves
import styles from "./form-page.module.css";

export interface FormButtonsProps {
  /** The text of the button that sends the form; null where there is nothing to send. */
  submit?: string | null;
  /** Says more of it, to whoever points at it. */
  submitTitle?: string;
  /**
   * It sends nothing: it searches, reckons, or leads on within the form or to its review. One that is called "Search" or "Review" says so by that;
   * `npm run check` names the others.
   */
  sendsNothing?: boolean;
  /** Where there is nothing to fill in, the Enter key sends the form at once. */
  autoFocus?: boolean;
  /** In place of the question whether to leave for the module's home; null where there is nothing to cancel. */
  onCancel?: (() => void) | null;
  /** To the step before. */
  onBack?: () => void;
  /** What that button says, in place of the generic text. */
  back?: string;
  /** Further buttons. */
  more?: ReactNode;
  /** What its main button has started is on its way. */
  busy?: boolean;
  /** Something is to be done before the form can be sent. */
  blocked?: boolean;
}

const sendNothing = [nls.common.search, nls.common.review];

/** What asks whether to leave a form. */
const questions = ["confirm-dialog", "confirm-back"];

export function FormButtons({
  submit = nls.common.submit,
  submitTitle,
  sendsNothing,
  autoFocus,
  onCancel,
  onBack,
  back = nls.common.back,
  more,
  busy,
  blocked,
}: FormButtonsProps) {
  const dashboard = useDashboard();
  // An answer may lead on while its user is asked: the question goes with its form.
  useEffect(
    () => () => {
      if (questions.includes(dashboard.modalComponent ?? "")) dashboard.resetModalComponent();
    },
    [dashboard],
  );
  const sends = !(sendsNothing ?? sendNothing.includes(submit ?? ""));
  const cancel = onCancel === undefined ? () => dashboard.switchModule(true) : onCancel;
  return (
    <div className={styles.buttons}>
      {submit !== null && (
        <Button
          type="submit"
          size="md"
          title={submitTitle}
          loading={busy}
          disabled={blocked}
          autoFocus={autoFocus}
          data-autofocus={autoFocus}
          {...(sends ? clickGuard : onlyOnce)}
        >
          {submit}
        </Button>
      )}
      <BesideSending value={sends}>{more}</BesideSending>
      {cancel && (
        <Button variant="default" size="md" onClick={cancel}>
          {nls.common.cancel}
        </Button>
      )}
      {onBack && (
        <Button variant="subtle" size="md" onClick={onBack}>
          {back}
        </Button>
      )}
    </div>
  );
}
