import { observer } from "mobx-react-lite";
import { useState } from "react";
import { numberText } from "@/base-models/formatters";
import { outsideLimits } from "@/base-models/validations/limits";
import { nls } from "@/resources/nls/form";
import { type FieldProps, fieldValue } from "./field-state";
import { entryFault, NumberBox, newNumberEntry } from "./number-box";
import { decimalsFault, exact } from "./read-number";
import { useField } from "./use-field";

interface Props extends FieldProps<number | null> {
  /** The lowest number. Without it, negative numbers are refused. */
  min?: number;
  max?: number;
  /** Number of decimals. By default, only whole numbers are accepted. */
  precision?: number;
  /** The error for too many decimals, instead of the usual text. */
  tooManyDecimals?: string;
  /** The error for a number outside its limits, instead of the usual text. If the help says the same, only the error is shown. */
  outside?: string | false;
  placeholder?: string;
  /** Shown after the number, e.g. "%". */
  unit?: string;
}

/** How to read and write rates, years and other numbers without group separators. The unit follows the number. */
export function plainNumbers(unit?: string) {
  const write = (number: number) => numberText(exact(number)) + (unit ? ` ${unit}` : "");
  return { point: numberText(0.5).charAt(1), unit, write, say: write };
}

export const NumberField = observer((props: Props) => {
  const { min, max, precision = 0, tooManyDecimals, outside, unit } = props;
  const limits = outside ? { outside, below: outside, above: outside } : nls.limits;
  const [entry] = useState(newNumberEntry);
  const manner = { ...plainNumbers(unit), precision, tooManyDecimals };
  const { value, change, control } = useField<number | null>(props, {
    entry: () => entryFault(entry, fieldValue(props), manner),
    // The form's own rule takes priority, as its text is more specific.
    rule: (number) =>
      !props.rule?.(number) &&
      (decimalsFault(number, precision, tooManyDecimals) || outsideLimits(number!, number! < 0 ? (min ?? 0) : min, max, limits)),
  });
  return (
    <NumberBox
      {...control}
      {...{ entry, manner, value, change }}
      placeholder={props.placeholder}
      inputMode={precision ? "decimal" : "numeric"}
    />
  );
});
