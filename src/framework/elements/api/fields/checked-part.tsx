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
  /** Runs before the part's own fields are checked. Where it answers false, nothing more is done. */
  prepare?: () => boolean;
  /** Runs when the part's own fields are right. */
  onAction: () => unknown;
  /** There is nothing to do for the moment. */
  done?: boolean;
  /** Stands beside the button, both in a line of their own. */
  beside?: ReactNode;
  /** Why the form can't be sent yet, such as an entry with which nothing was done. */
  unfinished?: string;
  /** The fields. The form around them checks them, too. */
  children: ReactNode;
}

/** A part of a form with something to do for which the rest of the form needn't be filled in. */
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
