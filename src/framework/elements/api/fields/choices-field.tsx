/*
 * Lets the user pick several values from a list that is read elsewhere. The field state holds the
 * chosen values and takes changes, while the reading fills the menu, after the kept entries. If
 * the reading fails, a retry appears below the input.
 */
import { MultiSelect } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { nls } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import { Failed } from "../calls/failed";
import styles from "./field.module.css";
import type { FieldProps } from "./field-state";
import { useKept } from "./kept";
import { firstFound, searched } from "./long-list";
import { useField } from "./use-field";

interface Props extends FieldProps<string[]> {
  /**
   * While `value` is undefined, the empty menu says that it's loading; an empty list is truthy and
   * gives the text for no match.
   */
  options: Pick<Reading<readonly { value: string; label: string }[]>, "value" | "failed" | "retry">;
}

/** Any number of a long list's options, which are found by typing. A `ChecksField` shows a short list's all at once. */
export const ChoicesField = observer(({ options, ...props }: Props) => {
  const { value, change, control } = useField<string[]>(props);
  // These entries precede the read options in one menu. Mantine doesn't support duplicate values
  // there, so none may repeat a read option.
  const kept = useKept<string>(props, options.failed ? undefined : options.value) as { value: string; label: string }[];
  return (
    <div>
      <MultiSelect
        {...control}
        {...searched}
        classNames={{ ...control.classNames, pill: styles.chosen }}
        data={[...kept, ...(options.value ?? [])]}
        value={value ?? []}
        onChange={change}
        placeholder={value?.length ? undefined : nls.options.choose}
        searchable
        filter={firstFound}
        hidePickedOptions
        clearable
        clearButtonProps={{ "aria-label": generic.common.clear }}
        nothingFoundMessage={options.value ? nls.options.noMatch : nls.options.loading}
      />
      {options.failed && <Failed ofField onRetry={options.retry} />}
    </div>
  );
});
