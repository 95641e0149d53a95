import { Button } from "@mantine/core";
import { type ReactNode, useEffect } from "react";
import { useDashboard } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import { BesideSending, clickGuard, onlyOnce } from "../calls/click-guard";
import "../fields/after-press"; // lets a press count even if the button moves away under the mouse
import styles from "./form-page.module.css";

export interface FormButtonsProps {
  /** The text of the button that sends the form. Null if there is no such button. */
  submit?: string | null;
  /** A tooltip for this button. */
  submitTitle?: string;
  /**
   * True if this button sends nothing to the bank: it searches, calculates, or leads to the next step or the review. Not needed if its text
   * is "Search" or "Review". `npm run check` reports other buttons that need it.
   */
  sendsNothing?: boolean;
  /** True to focus the button, so that Enter sends a form without fields. */
  autoFocus?: boolean;
  /** Runs on "Cancel", instead of the question whether to leave for the module's home. Null if there is no such button. */
  onCancel?: (() => void) | null;
  /** Returns to the previous step. Without it, there is no "Back" button. */
  onBack?: () => void;
  /** The text of the "Back" button, if it isn't the usual one. */
  back?: string;
  /** Further buttons. */
  more?: ReactNode;
  /** True while the main button's action is running. */
  busy?: boolean;
  /** True if something has to be done before the main button can be pressed. */
  blocked?: boolean;
}

const sendNothing = [generic.common.search, generic.common.review];

/** The windows that ask whether to leave a form. */
const questions = ["confirm-dialog", "confirm-back"];

export function FormButtons({
  submit = generic.common.submit,
  submitTitle,
  sendsNothing,
  autoFocus,
  onCancel,
  onBack,
  back = generic.common.back,
  more,
  busy,
  blocked,
}: FormButtonsProps) {
  const dashboard = useDashboard();
  // A response may open the next screen while the user is still being asked. The question then closes with its form.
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
          {generic.common.cancel}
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
