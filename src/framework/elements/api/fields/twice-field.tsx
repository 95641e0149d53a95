import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useId, useLayoutEffect, useState } from "react";
import { nls } from "@/resources/nls/form";
import { type FieldProps, fieldValue } from "./field-state";
import { PasswordField } from "./password-field";
import { TextField } from "./text-field";
import { Tracker } from "./validation-group";

interface Props extends Omit<FieldProps<string>, "readOnly"> {
  /** The second field's label. */
  repeat: string;
  /** The error if the two entries differ. */
  mismatch?: string;
  /** Runs if the user submits the form while the two entries differ. Both fields are cleared before. */
  onDiffer?: () => void;
  /** The error if the second field is left empty. By default `mismatch`, or the first field's error if both are empty. */
  missing?: string;
  /** Clears the first field if the two entries differ, as the user can't see which of them was right. */
  anew?: boolean;
  /** True for a password: it's hidden in both fields. Other values are hidden only in the first field. */
  password?: boolean;
  /** True if the value isn't hidden at all. An initial value then has no second field until it's changed. */
  open?: boolean;
  /** Shown between the two fields. */
  children?: ReactNode;
  maxLength?: number;
  inputMode?: "numeric";
}

/** A value that has to be entered twice, as a mistake in it couldn't be undone later. */
export const TwiceField = observer(
  ({ repeat, mismatch = nls.mismatch, onDiffer, missing, anew, password, open, children, ...props }: Props) => {
    const value = fieldValue(props) ?? "";
    const [again, setAgain] = useState(password ? "" : value);
    const [initial] = useState(value);
    const { disabled, maxLength, inputMode } = props;
    const second = {
      disabled,
      maxLength,
      inputMode,
      label: repeat,
      value: again,
      onChange: setAgain,
      required: missing ?? (value ? mismatch : props.required),
      rule: (entry: string) => entry !== value && mismatch,
      onLeave: () => {
        if (anew && value && again && again !== value) props.onChange("");
      },
    };
    const change = (entry: string) => {
      setAgain("");
      props.onChange(entry);
    };
    const id = useId();
    const tracker = useContext(Tracker);
    useLayoutEffect(() => {
      if (!onDiffer || !value || !again || again === value) return;
      const refused = () => {
        change("");
        onDiffer();
      };
      return tracker?.add({ id, check: () => false, refused, clear() {} });
    });
    return password ? (
      <>
        <PasswordField {...props} onChange={change} autoComplete="new-password" />
        {children}
        <PasswordField {...second} autoComplete="new-password" />
      </>
    ) : (
      <>
        <TextField {...props} concealed={!open} autoComplete="off" />
        {children}
        {!(open && initial && value === initial) && <TextField {...second} autoComplete="off" />}
      </>
    );
  },
);
