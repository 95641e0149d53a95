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
  /** Null or undefined while they are on their way. A `reading`, or what `optionsFrom` makes of it, also tells of its failure, and can be tried again. */
  options: readonly Option[] | OptionsState | null | undefined;
  placeholder?: string;
  /** Shown in place of the options when there are none. */
  empty?: string;
  /** Where a choice is needed, the first option is chosen to begin with. */
  first?: boolean;
  /** Typing finds an option also where there are few. */
  search?: boolean;
  /** What isn't offered any more can't be kept, such as a company for which the user may not act: the field is empty then, and asks. */
  onlyAvailable?: boolean;
  /** Only says more of what is asked for, as a reason does: it isn't there if the bank keeps no list, nor needed while that can't be read. */
  describes?: boolean;
  /** Names a code of a list that not all banks keep: it isn't there without one. While the list can't be read, it is needed. */
  hideIfEmpty?: boolean;
}

/** With more options than these, typing finds one. */
const many = 10;

const isList = (options: object | null | undefined): options is readonly Option[] => Array.isArray(options);

/** The bank may list a value twice; the first one counts. */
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
  const start = props.required && only && settled && !source?.failed ? only.value : undefined; // where some are missing, it may not be the one
  const kept = useWithdrawnOptions(props, options && !source?.failed ? listed : undefined, start as T);
  const data = kept.length && !props.onlyAvailable ? [...kept, ...listed] : listed;
  const offered = (value: T | null | undefined) => data.some((option) => option.value === value);
  const missing = options && !data.length && !source?.failed ? empty : nls.missingChoice;
  // A choice that depends on another has no options before that is made.
  const isSpared = options
    ? !options.length && (props.describes || (props.hideIfEmpty && !props.disabled && !props.readOnly))
    : props.describes && source?.failed;
  // What isn't there can't be demanded by its name, either.
  const { value, change, control } = useField<T>(isSpared ? { ...props, name: undefined, required: false } : props, {
    missing,
    isChoice: true,
    rule: (value) => !isSpared && !offered(value) && missing,
  });
  // What a form was given to begin with is right or wrong only once its options are there.
  useReportLoading(!options && (source ? !!source.busy : !!value));
  const choosing = useContext(Choosing);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is chosen once it is the only one, or the first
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
