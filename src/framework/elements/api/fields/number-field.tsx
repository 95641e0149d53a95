import { NumberInput } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { outsideLimits } from "@/base-models/validations/limits";
import { nls } from "@/resources/nls/form";
import type { FieldProps } from "./field-state";
import { decimalsFault, useNumberEntry, useTyped } from "./number-entry";
import { useField } from "./use-field";

interface Props extends FieldProps<number | null> {
  /** Below zero only where this says so. */
  min?: number;
  max?: number;
  /** Digits after the decimal point; a whole number without it. */
  precision?: number;
  /** Said in place of the usual words where there are more of them. */
  tooFine?: string;
  placeholder?: string;
  /** Stands behind the number, such as "%". */
  unit?: string;
}

export const NumberField = observer((props: Props) => {
  const { min, max, precision = 0, unit } = props;
  const typed = useTyped();
  const tooFine = (number: number | null) => decimalsFault(number, precision, typed[0]);
  const { value, change, control } = useField<number | null>(props, {
    // What the form says itself is meant for this very number.
    rule: (number) =>
      !props.rule?.(number) &&
      ((tooFine(number) && (props.tooFine ?? tooFine(number))) || outsideLimits(number!, number! < 0 ? (min ?? 0) : min, max, nls.limits)),
  });
  return (
    <NumberInput
      {...control}
      {...useNumberEntry(value, change, typed)}
      suffix={unit && ` ${unit}`}
      placeholder={props.placeholder}
      inputMode={precision ? "decimal" : "numeric"}
    />
  );
});
