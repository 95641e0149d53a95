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
  /** Below zero only where this says so. */
  min?: number;
  max?: number;
  /** Digits after the decimal point; a whole number without it. */
  precision?: number;
  /** Said in place of the usual words where there are more of them. */
  tooManyDecimals?: string;
  placeholder?: string;
  /** Stands behind the number, such as "%". */
  unit?: string;
}

/** Rates, years and other numbers that aren't grouped, with what they count behind them. */
export function plainNumbers(unit?: string) {
  const write = (number: number) => numberText(exact(number)) + (unit ? ` ${unit}` : "");
  return { point: numberText(0.5).charAt(1), unit, write, say: write };
}

export const NumberField = observer((props: Props) => {
  const { min, max, precision = 0, tooManyDecimals, unit } = props;
  const [entry] = useState(newNumberEntry);
  const manner = { ...plainNumbers(unit), precision, tooManyDecimals };
  const { value, change, control } = useField<number | null>(props, {
    entry: () => entryFault(entry, fieldValue(props), manner),
    // What the form says itself is meant for this very number.
    rule: (number) =>
      !props.rule?.(number) &&
      (decimalsFault(number, precision, tooManyDecimals) || outsideLimits(number!, number! < 0 ? (min ?? 0) : min, max, nls.limits)),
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
