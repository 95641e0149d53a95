import { Button } from "@mantine/core";
import type { PointerEvent, ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import styles from "./form-page.module.css";

export interface FormButtonsProps {
  /** The text of the button that sends the form; null where there is nothing to send. */
  submit?: string | null;
  /** Where there is nothing to fill in, the Enter key sends the form at once. */
  autoFocus?: boolean;
  /** In place of the question whether to leave for the module's home; null where there is nothing to cancel. */
  onCancel?: (() => void) | null;
  /** To the step before. */
  onBack?: () => void;
  /** Further buttons. */
  more?: ReactNode;
  /** What one of these buttons has started is on its way: the form can't be sent meanwhile. */
  busy?: boolean;
}

let pressedAt = { x: 0, y: 0 };

function press({ currentTarget, pointerId, clientX: x, clientY: y }: PointerEvent): void {
  pressedAt = { x, y };
  currentTarget.setPointerCapture?.(pointerId);
}

/** A press counts though something above has come or gone meanwhile, and the button with it. Who has moved away himself has thought better of it. */
function letGo({ currentTarget, button, clientX, clientY }: PointerEvent<HTMLButtonElement>): void {
  const hasStayed = Math.hypot(clientX - pressedAt.x, clientY - pressedAt.y) < 10;
  const { left, right, top, bottom } = currentTarget.getBoundingClientRect();
  const isClick = clientX >= left && clientX <= right && clientY >= top && clientY <= bottom;
  if (button === 0 && hasStayed && !isClick) currentTarget.click();
}

export function FormButtons({ submit = nls.common.submit, autoFocus, onCancel, onBack, more, busy }: FormButtonsProps) {
  const dashboard = useDashboard();
  const cancel = onCancel === undefined ? () => dashboard.switchModule(true) : onCancel;
  return (
    <div className={styles.buttons}>
      {submit !== null && (
        <Button
          type="submit"
          size="md"
          loading={busy}
          autoFocus={autoFocus}
          data-autofocus={autoFocus}
          onPointerDown={press}
          onPointerUp={letGo}
        >
          {submit}
        </Button>
      )}
      {more}
      {cancel && (
        <Button variant="default" size="md" onClick={cancel}>
          {nls.common.cancel}
        </Button>
      )}
      {onBack && (
        <Button variant="subtle" size="md" onClick={onBack}>
          {nls.common.back}
        </Button>
      )}
    </div>
  );
}
