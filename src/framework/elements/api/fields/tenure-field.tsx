import { observer } from "mobx-react-lite";
import { useState } from "react";
import { outsideLimits } from "@/base-models/validations/limits";
import type { Tenure } from "@/base-models/values";
import { nls } from "@/resources/nls/form";
import styles from "./field.module.css";
import { FieldGroup } from "./field-group";
import { type FieldProps, fieldValue } from "./field-state";
import { ListInput } from "./list-input";
import { entryFault, NumberBox, type NumberEntry, type NumberManner, newNumberEntry } from "./number-box";
import { plainNumbers } from "./number-field";
import { decimalsFault } from "./read-number";
import { memberOf, type SingularTenure, type TenurePart, tenureEnd, tenureText } from "./tenure";
import { useField } from "./use-field";

const usual: readonly TenurePart[] = ["years", "months", "days"];

interface Props<T> extends FieldProps<T> {
  /** The parts to ask for. By default years, months and days. */
  parts?: readonly TenurePart[];
  /** Names of the parts, instead of the usual ones. */
  units?: Partial<Record<TenurePart, string>>;
  min?: Tenure;
  max?: Tenure;
  /** The error for a tenure beyond `min` or `max`, instead of the usual text. */
  outside?: string;
  /** Shows lists instead of text fields: one for the years, up to the maximum, and one for the remaining months. */
  listed?: boolean;
}

/** Highest number of years in the list, if there is no maximum. */
const longest = 40;

/** A length of time, such as years, months and days. */
export const TenureField = observer(<T extends Tenure | SingularTenure>(props: Props<T>) => {
  const { parts = usual, units = nls.tenure, listed } = props;
  // A limit without any part doesn't count
  const [min, max] = [props.min, props.max].map((bound) => (tenureText(bound) ? bound : undefined));
  const [entries] = useState(() => ({
    years: newNumberEntry(),
    months: newNumberEntry(),
    days: newNumberEntry(),
    hours: newNumberEntry(),
  }));
  const unitOf = (part: TenurePart) => units[part] ?? nls.tenure[part];
  /** True if there is only one part. Its unit is then shown after the number, not as a label. */
  const isAlone = parts.length === 1;
  const mannerOf = (part: TenurePart) => ({ ...plainNumbers(isAlone ? unitOf(part) : undefined), unit: unitOf(part) });
  const countOf = (tenure: T, part: TenurePart) => (tenure as Tenure)[memberOf(tenure, part)] ?? null;
  const { value, change, control } = useField<T>(props, {
    entry: () => {
      const tenure = fieldValue(props) ?? ({} as T);
      return parts.map((part) => entryFault(entries[part], countOf(tenure, part), mannerOf(part))).find(Boolean);
    },
    isEmpty: (tenure) => !tenureText(tenure),
    rule: (tenure) => {
      const broken = parts
        .map((part) => countOf(tenure, part) ?? 0)
        .map((count) => decimalsFault(count) || outsideLimits<number | undefined>(count, 0, undefined, nls.limits))
        .find(Boolean);
      if (broken) return broken;
      const asTenure = (end: number) => tenureText(end === (min && tenureEnd(min)) ? min! : max!);
      const beyond = outsideLimits(tenureEnd(tenure), min && tenureEnd(min), max && tenureEnd(max), nls.limits, asTenure);
      return beyond && (props.outside ?? beyond);
    },
  });
  const tenure = (value ?? {}) as T;
  return (
    <FieldGroup control={control}>
      {parts.map((part) => {
        const common: CountProps = {
          unit: unitOf(part),
          value: countOf(tenure, part),
          onChange: (count) => change({ ...tenure, [memberOf(tenure, part)]: count }),
          disabled: props.disabled,
          readOnly: props.readOnly,
          error: !!control.error,
          variant: control.variant,
          size: control.size,
          classNames: control.classNames,
        };
        return listed ? (
          <Choice key={part} {...common} most={part === "years" ? (max?.years ?? longest) : 11} />
        ) : (
          <Count key={part} {...common} entry={entries[part]} manner={mannerOf(part)} alone={isAlone} />
        );
      })}
    </FieldGroup>
  );
}) as <T extends Tenure | SingularTenure>(props: Props<T>) => React.JSX.Element;

interface CountProps {
  unit: string;
  value: number | null;
  onChange: (count: number | null) => void;
  disabled?: boolean;
  readOnly?: boolean;
  error: boolean;
  variant: string;
  size: "md";
  classNames: { wrapper?: string };
}

interface ChoiceProps extends CountProps {
  /** The highest number of the list. */
  most: number;
}

const Choice = ({ unit, most, value, onChange, ...props }: ChoiceProps) => {
  const counts = Array.from({ length: most + 1 }, (_, count) => ({ value: count, label: `${count}` }));
  return (
    <ListInput
      {...props}
      label={unit}
      labelProps={{ className: styles.part }}
      entries={counts}
      chosen={counts.find((count) => count.value === value)}
      onChoose={(count) => onChange(count.value)}
    />
  );
};

interface TypedProps extends CountProps {
  entry: NumberEntry;
  manner: NumberManner;
  alone: boolean;
}

const Count = ({ unit, alone, onChange, ...props }: TypedProps) => (
  <NumberBox
    {...props}
    {...(alone ? { "aria-label": unit } : { label: unit, labelProps: { className: styles.part } })}
    change={onChange}
    inputMode="numeric"
  />
);
