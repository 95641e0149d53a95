/*
 * Shows the chosen values as pills below a searchable list, which offers only what isn't chosen
 * yet. Choosing, clearing and removing a pill each pass a new array to `change`, and leave the
 * present one as it is. If the options can't be read, a retry stands below.
 */
import { Pill } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { nls } from "@/resources/nls/form";
import { Failed, unreadText } from "../calls/failed";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { useWithdrawnOptions } from "./kept";
import { ListInput } from "./list-input";
import { useField } from "./use-field";

/**
 * Without a `value`, the list counts as loading until `failed` is set.
 */
interface Props extends FieldProps<string[]> {
  options: Pick<Reading<readonly { value: string; label: string }[]>, "value" | "failed" | "retry">;
}

/**
 * Any number of options from a long list, which can be searched. For a short list, use a `CheckboxGroup`, which shows all options at once.
 */
export const MultiSelectField = observer(({ options, ...props }: Props) => {
  const { value, change, control } = useField<string[]>(props);
  const kept = useWithdrawnOptions<string>(props, options.failed ? undefined : options.value) as { value: string; label: string }[];
  const chosen = value ?? [];
  // A pill takes the first label found here, so a kept option wins over a loaded one of the same
  // value. Without either, it shows the value itself.
  const all = [...kept, ...(options.value ?? [])];
  // New choices go to the end, so `onClear` takes back the last one: of a, b and c, it leaves a
  // and b.
  return (
    <div>
      <ListInput
        {...control}
        entries={all.filter((option) => !chosen.includes(option.value))}
        onChoose={(option) => change([...chosen, option.value])}
        several
        onClear={() => change(chosen.slice(0, -1))}
        searched
        none={options.value ? nls.options.noMatch : unreadText(options)}
        placeholder={nls.options.choose}
        loading={!options.value && !options.failed}
        inputContainer={(input) => (
          <>
            {input}
            {chosen.length > 0 && (
              <Pill.Group mt="xs" size="md">
                {chosen.map((one) => (
                  <Pill
                    key={one}
                    className={styles.chosen}
                    withRemoveButton={!props.readOnly && !props.disabled}
                    onRemove={() => change(chosen.filter((other) => other !== one))}
                  >
                    {all.find((option) => option.value === one)?.label ?? one}
                  </Pill>
                ))}
              </Pill.Group>
            )}
          </>
        )}
      />
      {options.failed && <Failed ofField onRetry={options.retry} />}
    </div>
  );
});
