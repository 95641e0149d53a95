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
  /** Said when the two differ. */
  mismatch?: string;
  /** Runs when a form is to be sent in which the two differ. Both are empty then. */
  onDiffer?: () => void;
  /** Said when the second is left empty; else the same as of the first. */
  missing?: string;
  /** Where the two differ, the first is emptied: nobody can see which of them was right. */
  anew?: boolean;
  /** A password is hidden in both fields; of anything else the first hides what is to be typed again. */
  password?: boolean;
  /** The text may be read while it is typed again, which is only asked of what has changed. */
  open?: boolean;
  /** Stands between the two. */
  children?: ReactNode;
  maxLength?: number;
  inputMode?: "numeric";
}

/** A value that is entered twice, since a slip in it could not be taken back. */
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
