import { Radio } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls } from "@/resources/nls/form";
import { type Option, type OptionValue, toSelectOption } from "../display/options";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { type Keeping, useWithdrawnOptions } from "./kept";
import { useField } from "./use-field";

interface Props<T extends OptionValue> extends FieldProps<T>, Keeping<T> {
  options: readonly Option[];
  /** Below each other, where they are too long to stand in a row. */
  stacked?: boolean;
}

/** A choice of few, all of them in sight. */
export const RadioField = observer(<T extends OptionValue>(props: Props<T>) => {
  const listed = props.options.map(toSelectOption);
  const options = [...useWithdrawnOptions(props, listed.length ? listed : undefined), ...listed];
  // A choice can be changed, not taken back.
  const { value, change, control } = useField<T>(
    { required: true, ...props },
    {
      missing: nls.missingChoice,
      isEmpty: (value) => value === "",
      rule: (value) => options.some((option) => option.value === value && option.disabled) && nls.missingChoice,
    },
  );
  const { classNames, variant, "aria-required": required, ...group } = control;
  return (
    <Radio.Group
      {...group}
      name={control.id} // the browser would take questions of one name for a single one
      required={required}
      disabled={props.disabled || props.readOnly}
      value={String(value)}
      onChange={(chosen) => change(options.find((option) => String(option.value) === chosen)!.value as T)}
    >
      <div className={styles.choices} data-stacked={props.stacked || undefined}>
        {options.map((option) => (
          <Radio
            key={String(option.value)}
            classNames={{ inner: styles.tick, label: styles.tick }}
            label={option.label}
            description={option.hint}
            disabled={option.disabled}
            value={String(option.value)}
          />
        ))}
      </div>
    </Radio.Group>
  );
}) as <T extends OptionValue>(props: Props<T>) => React.JSX.Element;
