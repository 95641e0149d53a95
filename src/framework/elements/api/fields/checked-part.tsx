import { type ButtonProps, Input } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useState } from "react";
import { CallButton } from "../calls/call-button";
import { useField } from "./use-field";
import { Tracker, ValidationGroup } from "./validation-group";
import { ValidationTracker } from "./validation-tracker";

interface Props extends Pick<ButtonProps, "disabled"> {
  /** The button's text, such as "Calculate". */
  action: string;
  /** Runs before the part's own fields are checked. If it returns false, nothing else happens. */
  prepare?: () => boolean;
  /** Runs if the part's own fields are valid. */
  onAction: () => unknown;
  /** Hides the button, and what is beside it, while there is nothing to do. */
  done?: boolean;
  /** Shown next to the button. Both then take a full row. */
  beside?: ReactNode;
  /** The reason why the form can't be sent yet, e.g. that something was entered, but the button wasn't pressed. */
  unfinished?: string;
  /** The fields. The form around them checks them, too. */
  children: ReactNode;
}

/** A part of a form with a button of its own, e.g. to calculate something. The rest of the form needn't be filled in for it. */
export const CheckedPart = observer(({ action, prepare, onAction, done, beside, unfinished, children, disabled }: Props) => {
  const whole = useContext(Tracker);
  const [part] = useState(() => new ValidationTracker(whole ?? undefined));
  const { control } = useField<string>({ label: action, value: "", onChange: () => {} }, { entry: () => unfinished });
  return (
    <>
      <ValidationGroup tracker={part}>{children}</ValidationGroup>
      <div id={control.id} hidden={done} style={{ gridColumn: beside ? "1 / -1" : undefined }}>
        <CallButton variant="default" disabled={disabled} onClick={async () => prepare?.() !== false && (await part.check()) && onAction()}>
          {action}
        </CallButton>
        {beside}
        {control.error && (
          <Input.Error role="alert" mt="xs">
            {control.error}
          </Input.Error>
        )}
      </div>
    </>
  );
});
