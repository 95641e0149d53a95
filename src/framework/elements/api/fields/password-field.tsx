import { PasswordInput } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls } from "@/resources/nls/form";
import type { FieldProps } from "./field-state";
import { unwritten } from "./unwritten";
import { useField } from "./use-field";

interface Props extends FieldProps<string> {
  maxLength?: number;
  /** Tells a password manager whether to fill in a password or to offer a new one; "off" for codes. */
  autoComplete?: "current-password" | "new-password" | "one-time-code" | "off";
  autoFocus?: boolean;
  inputMode?: "numeric";
  placeholder?: string;
}

export const PasswordField = observer((props: Props) => {
  const { value, change, control } = useField(props);
  const { maxLength, autoComplete = "current-password", autoFocus, inputMode, placeholder } = props;
  return (
    <PasswordInput
      ref={unwritten}
      {...control}
      {...{ maxLength, autoComplete, autoFocus, inputMode, placeholder }}
      data-autofocus={autoFocus}
      visibilityToggleButtonProps={{ "aria-label": nls.showPassword }}
      visibilityToggleFocusable
      value={value ?? ""}
      onChange={(event) => change(event.currentTarget.value)}
    />
  );
});
