import { TextInput } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { InputHTMLAttributes } from "react";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { typedWhole } from "./one-time-code";
import { useField } from "./use-field";
import { useMaxLength } from "./use-max-length";

/** What a text field hands on to the browser as it is. */
type TextEntry = Pick<
  InputHTMLAttributes<HTMLInputElement>,
  "autoCapitalize" | "autoComplete" | "autoFocus" | "inputMode" | "placeholder" | "spellCheck"
>;

interface Props extends FieldProps<string>, TextEntry {
  /** No more characters than these can be typed. */
  maxLength?: number;
  /** Stands before what is typed and isn't part of the value, such as a dialling code. */
  prefix?: string;
  /** Hides what is typed, where it isn't a password that a browser should offer to keep. */
  concealed?: boolean;
}

export const TextField = observer((props: Props) => {
  const { limit, entered, kind } = useMaxLength(props.maxLength, props);
  const { value, change, control } = useField(props, kind);
  const { autoCapitalize, autoComplete = "off", autoFocus, inputMode, placeholder, spellCheck, prefix, concealed } = props;
  return (
    <TextInput
      {...control}
      {...limit}
      {...{ autoCapitalize, autoComplete, autoFocus, inputMode, placeholder, spellCheck }}
      {...typedWhole(autoComplete)}
      data-autofocus={autoFocus}
      leftSection={prefix}
      leftSectionWidth={prefix && `${prefix.length + 2}ch`}
      classNames={{ ...control.classNames, input: concealed ? styles.concealed : undefined }}
      onCopy={(event) => concealed && event.preventDefault()}
      value={value ?? ""}
      onChange={(event) => change(entered(event))}
    />
  );
});
