import { Checkbox } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/form";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

interface Props extends Omit<FieldProps<boolean>, "label"> {
  /** The box's text, which may hold a link, for instance to the terms. */
  label: ReactNode;
}

/** A checkbox. If it's `required`, it must be ticked. If the user agrees to something by it, use an `AgreementField`. */
export const CheckboxField = observer((props: Props) => {
  const { value, change, control } = useField({ ...props, label: "" }, { missing: nls.missingTick });
  const { id, name, error, description, onBlur } = control;
  return (
    <Checkbox
      {...{ id, name, error, description, onBlur }}
      disabled={props.disabled || props.readOnly}
      aria-required={control["aria-required"]}
      aria-invalid={!!error}
      size="md"
      classNames={{ inner: styles.tick, label: styles.tick }}
      label={props.label}
      checked={value ?? false}
      onChange={(event) => change(event.currentTarget.checked)}
    />
  );
});
