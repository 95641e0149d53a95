/*
 * Draws a switch for a boolean field, with its state from `useField`. An unset value shows as off.
 * In a read-only field a click changes nothing, as `checked` keeps following the value.
 */
import { Switch } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

/** Something that is on or off. */
export const SwitchField = observer((props: FieldProps<boolean>) => {
  const { value, change, control } = useField(props);
  const { id, name, label, disabled, error, description } = control;
  return (
    <Switch
      {...{ id, name, label, disabled, error, description }}
      size="md"
      checked={value ?? false}
      onChange={(event) => !props.readOnly && change(event.currentTarget.checked)}
    />
  );
});
