import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { FieldRow } from "../display/field-row";
import { optionsOf } from "../display/options";
import { DateField, type DateFieldProps } from "./date-field";
import { type BindingProps, fieldValue } from "./field-state";
import { nls } from "./range.texts";
import { SelectField } from "./select-field";

/** The first month of each period and the month after its last one, counted from January of this year (0). December of last year is -1. */
const months = {
  currentMonth: (now: number) => [now, now + 1],
  previousMonth: (now: number) => [now - 1, now],
  previousQuarter: (now: number) => [now - (now % 3) - 3, now - (now % 3)],
};

type Preset = keyof typeof months;

/** Returns the first and the last day of a period. The current month ends today. */
function periodOf(preset: Preset): [from: string, to: string] {
  const today = getDate();
  const [first, next] = months[preset](today.getMonth());
  const end = new Date(today.getFullYear(), next!, 0);
  return [dayOf(new Date(today.getFullYear(), first!, 1)), dayOf(end < today ? end : today)];
}

interface Props extends Pick<DateFieldProps, "min" | "max" | "required"> {
  from: BindingProps<string>;
  to: BindingProps<string>;
  /** Label of the list of periods. */
  label?: string;
  /** Labels of the two dates, if "From Date" and "To Date" don't fit. */
  names?: readonly [from: string, to: string];
  /**
   * Periods to choose from. The date fields are then shown only if the user chooses to enter dates, or if the current dates match none of
   * the periods.
   */
  presets?: readonly Preset[];
}

/** Fields for the first and the last day of a period. */
export const DateRange = observer((props: Props) => {
  const { from, to, label = nls.period, presets = [], min, max, required } = props;
  const [first, last] = props.names ?? [nls.fromDate, nls.toDate];
  const [free, setFree] = useState(!presets.length);
  const fits = (preset: Preset) => periodOf(preset).join() === [fieldValue(from), fieldValue(to)].join();
  const chosen = free ? "chosen" : (presets.find(fits) ?? (fieldValue(from) ? "chosen" : ""));
  const choose = (choice: Preset | "chosen" | "") => {
    setFree(choice === "chosen");
    const [begin, end] = choice && choice !== "chosen" ? periodOf(choice) : ["", ""];
    runInAction(() => {
      from.onChange(begin);
      to.onChange(end);
    });
  };
  /** Keeps the date fields once the user has used them, even if a date is empty again or both happen to match a preset. */
  const entered = (day: BindingProps<string>): BindingProps<string> => ({
    ...day,
    onChange(value) {
      setFree(true);
      day.onChange(value);
    },
  });
  return (
    <>
      {presets.length > 0 && (
        <SelectField label={label} required={required} options={optionsOf(nls, [...presets, "chosen"])} value={chosen} onChange={choose} />
      )}
      {chosen === "chosen" && (
        <FieldRow>
          <DateField {...entered(from)} label={first} min={min} max={max} required={required} />
          <DateField {...entered(to)} label={last} min={fieldValue(from) || min} max={max} required={required} />
        </FieldRow>
      )}
    </>
  );
});
