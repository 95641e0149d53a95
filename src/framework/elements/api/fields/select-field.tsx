import { observer } from "mobx-react-lite";
import { useContext, useLayoutEffect, useMemo } from "react";
import { nls } from "@/resources/nls/form";
import { Failed } from "../calls/failed";
import { type Option, type OptionsState, type OptionValue, toSelectOption } from "../display/options";
import { type FieldProps, nothingLike } from "./field-state";
import { type Keeping, useWithdrawnOptions } from "./kept";
import { ListInput } from "./list-input";
import { useField } from "./use-field";
import { Choosing, useReportLoading } from "./validation-group";

interface Props<T extends OptionValue> extends FieldProps<T>, Keeping<T> {
  /**
   * The options. Null or undefined while they are loading. If you pass a `reading`, or the result of `optionsFrom`, the field also shows
   * that reading has failed, and lets the user try again.
   */
  options: readonly Option[] | OptionsState | null | undefined;
  placeholder?: string;
  /** Shown in place of the options when there are none. */
  empty?: string;
  /** Chooses the first option from the start, if the field is `required`. */
  first?: boolean;
  /** Opens the list with a search box, even if there are only a few options. */
  search?: boolean;
  /**
   * Doesn't keep a stored value that is no longer offered, such as a company for which the user may no longer act. The field is then empty,
   * and the user has to choose again.
   */
  onlyAvailable?: boolean;
  /**
   * True if the choice is only an additional detail, such as a reason. The field is hidden if the bank has no options, and not required
   * while they can't be read.
   */
  describes?: boolean;
  /**
   * Hides the field if the bank has no options, as not all banks have such a list. While they can't be read, the field can still be
   * required.
   */
  hideIfEmpty?: boolean;
}

/** With more options than this, the list has a search box. */
const many = 10;

const isList = (options: object | null | undefined): options is readonly Option[] => Array.isArray(options);

/** Removes values that the bank lists twice. The first one counts. */
function distinct(options: readonly Option[]) {
  const byValue = new Map<OptionValue, ReturnType<typeof toSelectOption>>();
  for (const option of options.map(toSelectOption)) if (!byValue.has(option.value)) byValue.set(option.value, option);
  return [...byValue.values()];
}

export const SelectField = observer(<T extends OptionValue>(props: Props<T>) => {
  const { placeholder = nls.options.choose, empty = nls.options.none } = props;
  const source = isList(props.options) ? undefined : props.options;
  const options = isList(props.options) ? props.options : props.options?.value;
  const listed = useMemo(() => distinct(options ?? []), [options]);
  const [only, ...others] = listed;
  const settled = props.first || !others.length;
  // If others are missing, it may not be the only one
  const start = props.required && only && settled && !source?.failed ? only.value : undefined;
  const kept = useWithdrawnOptions(props, options && !source?.failed ? listed : undefined, start as T);
  const data = kept.length && !props.onlyAvailable ? [...kept, ...listed] : listed;
  const offered = (value: T | null | undefined) => data.some((option) => option.value === value);
  const missing = options && !data.length && !source?.failed ? empty : nls.missingChoice;
  // With `hideIfEmpty`, a disabled field isn't hidden: its options depend on another choice, which hasn't been made yet.
  const isSpared = options
    ? !options.length && (props.describes || (props.hideIfEmpty && !props.disabled && !props.readOnly))
    : props.describes && source?.failed;
  const isLoading = !options && (!source || source.busy);
  // Without a name, `Demanded` can't require it, either.
  const { value, change, control } = useField<T>(isSpared ? { ...props, name: undefined, required: false } : props, {
    missing,
    isChoice: true,
    rule: (value) => !isSpared && !isLoading && !offered(value) && missing,
  });
  // An initial value can be checked only once the options have arrived. Until then, the form waits.
  useReportLoading(isLoading && (!!source || !!value));
  const choosing = useContext(Choosing);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only if there is another option to choose automatically
  useLayoutEffect(() => {
    if (start !== undefined && !value && !offered(value) && !props.disabled && !props.readOnly) choosing(() => props.onChange(start as T));
  }, [start]);
  const chosen = data.find((option) => option.value === value);
  const select = (
    <ListInput
      {...control}
      entries={data}
      chosen={chosen}
      onChoose={(option) => change(option.value as T)}
      onClear={props.required ? undefined : () => change(nothingLike(value) as T)}
      searched={props.search || data.length > many}
      none={options?.length ? nls.options.noMatch : options || source?.failed ? empty : nls.options.loading}
      placeholder={placeholder}
      loading={!options && !source?.failed}
    />
  );
  if (isSpared && !source?.failed) return null;
  if (!source) return select;
  return (
    <div>
      {select}
      {source.failed && <Failed ofField onRetry={source.retry} />}
    </div>
  );
}) as <T extends OptionValue>(props: Props<T>) => React.JSX.Element;
