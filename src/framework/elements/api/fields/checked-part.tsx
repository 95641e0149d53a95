import type { ButtonProps } from "@mantine/core";
import { type ReactNode, useContext, useState } from "react";
import { CallButton } from "../calls/call-button";
import { Tracker, ValidationGroup } from "./validation-group";
import { ValidationTracker } from "./validation-tracker";

interface Props extends Pick<ButtonProps, "disabled"> {
  /** The button's text, such as "Calculate". */
  action: string;
  /** Runs when the part's own fields are right. */
  onAction: () => unknown;
  /** The fields. The form around them checks them, too. */
  children: ReactNode;
}

/** A part of a form with something to do for which the rest of the form needn't be filled in. */
export function CheckedPart({ action, onAction, children, disabled }: Props) {
  const whole = useContext(Tracker);
  const [part] = useState(() => new ValidationTracker(whole ?? undefined));
  return (
    <>
      <ValidationGroup tracker={part}>{children}</ValidationGroup>
      <div>
        <CallButton variant="default" disabled={disabled} onClick={async () => (await part.check()) && onAction()}>
          {action}
        </CallButton>
      </div>
    </>
  );
}
