import { Checkbox } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/form";
import { Failed } from "../calls/failed";
import { type Option, type OptionsState, type OptionValue, toSelectOption } from "../display/options";
import styles from "./field.module.css";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import { type Keeping, useWithdrawnOptions } from "./kept";
import { useField } from "./use-field";

interface Props<T extends OptionValue> extends FieldProps<T[]>, Keeping<T> {
  /** The options, or a `reading` of them. If that has failed, the user can try again. */
  options: readonly Option[] | OptionsState;
  /** Returns what is shown before an option's label without being part of it, such as its colour. */
  mark?: (value: T) => ReactNode;
}

/** Checkboxes for a few options, of which the user can tick any number. */
export const CheckboxGroup = observer(<T extends OptionValue>(props: Props<T>) => {
  const { value, change, control } = useField<T[]>(props, { missing: nls.missingChoice });
  const ticked = value ?? [];
  const { value: options, failed, retry }: Partial<OptionsState> = "retry" in props.options ? props.options : { value: props.options };
  const listed = options?.map(toSelectOption);
  const kept = useWithdrawnOptions<T>(props, failed ? undefined : listed);
  return (
    <FieldGroup control={control}>
      <div className={styles.choices}>
        {[...kept, ...(listed ?? [])].map((option) => (
          <Checkbox
            key={String(option.value)}
            classNames={{ inner: styles.tick, label: styles.tick }}
            size="md"
            label={
              props.mark ? (
                <>
                  {props.mark(option.value as T)} {option.label}
                </>
              ) : (
                option.label
              )
            }
            disabled={option.disabled || props.disabled || props.readOnly}
            checked={ticked.includes(option.value as T)}
            onChange={({ currentTarget: { checked } }) =>
              change(checked ? [...ticked, option.value as T] : ticked.filter((other) => other !== option.value))
            }
          />
        ))}
      </div>
      {failed && <Failed ofField onRetry={retry!} />}
    </FieldGroup>
  );
}) as <T extends OptionValue>(props: Props<T>) => React.JSX.Element;
