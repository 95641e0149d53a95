import { TextInput } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { InputHTMLAttributes } from "react";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { typedWhole } from "./one-time-code";
import { useField } from "./use-field";
import { useMaxLength } from "./use-max-length";

/** Attributes that a text field passes on to the browser unchanged. */
type TextEntry = Pick<
  InputHTMLAttributes<HTMLInputElement>,
  "autoCapitalize" | "autoComplete" | "autoFocus" | "inputMode" | "placeholder" | "spellCheck"
>;

interface Props extends FieldProps<string>, TextEntry {
  /** Maximum number of characters that can be typed. */
  maxLength?: number;
  /** Shown before the entry without being part of the value, e.g. a dialling code. */
  prefix?: string;
  /** Hides what is typed, for texts that aren't passwords, so that the browser doesn't offer to save them. */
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
