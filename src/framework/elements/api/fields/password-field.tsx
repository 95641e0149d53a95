import { PasswordInput } from "@mantine/core";
import { IconEye, IconEyeOff } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { nls } from "@/resources/nls/form";
import { conceal } from "./concealed";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { typedWhole } from "./one-time-code";
import { unwritten } from "./unwritten";
import { useField } from "./use-field";
import { useMaxLength } from "./use-max-length";

interface Props extends FieldProps<string> {
  maxLength?: number;
  /** Tells a password manager whether to fill in a password or to offer a new one; "off" for PINs and other codes. */
  autoComplete?: "current-password" | "new-password" | "one-time-code" | "off";
  autoFocus?: boolean;
  inputMode?: "numeric";
  placeholder?: string;
}

const eye = (isShown: boolean) => (isShown ? <IconEyeOff size={20} /> : <IconEye size={20} />);

export const PasswordField = observer((props: Props) => {
  conceal(props);
  const { limit, entered, kind } = useMaxLength(props.maxLength, props);
  const { autoComplete = "current-password", autoFocus, inputMode, placeholder } = props;
  const isOfDigits = inputMode === "numeric" || autoComplete === "one-time-code";
  const { value, change, control } = useField(props, { ...kind, exact: !isOfDigits });
  const [hidden, setHidden] = useState(true);
  // Browsers offer to save whatever is typed into a password field. So a code is typed into a text field that hides it.
  const code = autoComplete === "off" && {
    visible: true,
    onVisibilityChange: () => setHidden(!hidden),
    visibilityToggleIcon: () => eye(!hidden),
    classNames: { ...control.classNames, innerInput: hidden ? styles.concealed : undefined },
  };
  return (
    <PasswordInput
      ref={unwritten}
      {...control}
      {...(!isOfDigits && { onInputCapture: undefined })} // a password counts exactly as it's typed
      aria-invalid={!!control.error}
      {...limit}
      {...{ autoComplete, autoFocus, inputMode, placeholder }}
      {...typedWhole(autoComplete)}
      visibilityToggleIcon={({ reveal }) => eye(reveal)}
      {...code}
      data-autofocus={autoFocus}
      visibilityToggleButtonProps={{ "aria-label": nls.showPassword, ...(code && { "aria-pressed": !hidden }) }}
      visibilityToggleFocusable
      value={value ?? ""}
      onChange={(event) => change(entered(event))}
    />
  );
});
