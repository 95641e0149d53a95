import { NumberInput, Select } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { outsideLimits } from "@/base-models/validations/limits";
import type { Tenure } from "@/base-models/values";
import { nls } from "@/resources/nls/form";
import styles from "./field.module.css";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import { decimalsFault, useNumberEntry } from "./number-entry";
import { memberOf, type SingularTenure, type TenurePart, tenureEnd, tenureText } from "./tenure";
import { useField } from "./use-field";

const usual: readonly TenurePart[] = ["years", "months", "days"];

interface Props<T> extends FieldProps<T> {
  /** Which parts are asked for; years, months and days unless given. */
  parts?: readonly TenurePart[];
  /** What the parts are called, where a screen has words of its own. */
  units?: Partial<Record<TenurePart, string>>;
  min?: Tenure;
  max?: Tenure;
  /** Said of what lies outside of them, in place of the usual words. */
  outside?: string;
  /** The parts are chosen from lists: years up to the longest term, and what is left in months. */
  listed?: boolean;
}

/** Where no longest term is known. */
const longest = 40;

/** A length of time, such as years, months and days. */
export const TenureField = observer(<T extends Tenure | SingularTenure>(props: Props<T>) => {
  const { parts = usual, units = nls.tenure, listed } = props;
  const [min, max] = [props.min, props.max].map((bound) => (tenureText(bound) ? bound : undefined)); // one without any part bounds nothing
  const Part = listed ? Choice : Count;
  const { value, change, control } = useField<T>(props, {
    isEmpty: (tenure) => !tenureText(tenure),
    rule: (tenure) => {
      const counts = parts.map((part) => (tenure as Tenure)[memberOf(tenure, part)] ?? 0);
      const broken = counts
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
        const member = memberOf(tenure, part);
        return (
          <Part
            key={part}
            unit={units[part] ?? nls.tenure[part]}
            most={part === "years" ? (max?.years ?? longest) : 11}
            alone={parts.length === 1}
            value={(tenure as Tenure)[member] ?? null}
            onChange={(count) => change({ ...tenure, [member]: count })}
            disabled={props.disabled}
            readOnly={props.readOnly}
            error={!!control.error}
            size={control.size}
            classNames={control.classNames}
          />
        );
      })}
    </FieldGroup>
  );
}) as <T extends Tenure | SingularTenure>(props: Props<T>) => React.JSX.Element;

interface CountProps {
  unit: string;
  /** The highest number of a list. */
  most: number;
  /** The unit stands behind the number, as no other part has to be told from it. */
  alone: boolean;
  value: number | null;
  onChange: (count: number | null) => void;
  disabled?: boolean;
  readOnly?: boolean;
  error: boolean;
  size: "md";
  classNames: { wrapper?: string };
}

const Choice = ({ unit, most, alone, value, onChange, ...props }: CountProps) => (
  <Select
    {...props}
    label={unit}
    labelProps={{ className: styles.part }}
    data={Array.from({ length: most + 1 }, (_, count) => `${count}`)}
    value={value == null ? null : `${value}`}
    onChange={(count) => onChange(count === null ? null : Number(count))}
    allowDeselect={false}
  />
);

const Count = ({ unit, most, alone, value, onChange, ...props }: CountProps) => (
  <NumberInput
    {...props}
    {...useNumberEntry(value, onChange)}
    {...(alone ? { "aria-label": unit, suffix: ` ${unit}` } : { label: unit, labelProps: { className: styles.part } })}
    inputMode="numeric"
  />
);
