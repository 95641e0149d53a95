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
  /** Shows the options below each other, if they are too long for a row. */
  stacked?: boolean;
}

/** A choice from a few options, all of which are visible. */
export const RadioField = observer(<T extends OptionValue>(props: Props<T>) => {
  const listed = props.options.map(toSelectOption);
  const options = [...useWithdrawnOptions(props, listed.length ? listed : undefined), ...listed];
  // The user can change the choice, but not undo it. So it's required by default.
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
      name={control.id} // the browser would treat questions with the same name as a single one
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
