/*
 * Shows a boolean form value as a switch, with `useField` supplying the value and texts and taking
 * each toggle through `change`. Read-only also disables it, as HTML checkboxes have no read-only
 * state.
 */
import { Switch } from "@mantine/core";
import { observer } from "mobx-react-lite";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

export const SwitchField = observer((props: FieldProps<boolean>) => {
  const { value, change, control } = useField(props);
  const { id, name, label, error, description } = control;
  return (
    <Switch
      {...{ id, name, label, error, description }}
      disabled={props.disabled || props.readOnly}
      size="md"
      classNames={{ track: styles.tick, label: styles.tick }}
      checked={value ?? false}
      onChange={(event) => change(event.currentTarget.checked)}
    />
  );
});
