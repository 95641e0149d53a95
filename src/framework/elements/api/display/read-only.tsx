import { Input } from "@mantine/core";
import { useId } from "react";
import field from "../fields/field.module.css";
import styles from "./read-only.module.css";
import { FormattedValue, type Value, type ValueFormat } from "./value";

interface Props extends ValueFormat {
  label: string;
  value: Value;
}

/** Shows a value that can't be changed, in the style of the fields around it. */
export function ReadOnly({ label, value, ...manner }: Props) {
  const id = useId();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for controls
    <div role="group" aria-labelledby={id}>
      <Input.Label id={id} labelElement="div" size="md" className={field.label}>
        {label}
      </Input.Label>
      <div className={styles.value}>
        <FormattedValue value={value} {...manner} />
      </div>
    </div>
  );
}
