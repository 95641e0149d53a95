import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { calendarNames } from "@/base-models/formatters";
import type { DateFieldProps } from "@/framework/elements/api/fields/date-field";
import styles from "@/framework/elements/api/fields/field.module.css";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import { ListInput } from "@/framework/elements/api/fields/list-input";
import { useField } from "@/framework/elements/api/fields/use-field";
import { nls } from "./texts";

interface Props extends DateFieldProps {
  /** The number of past years that can be chosen. */
  years?: number;
}

const months = calendarNames("months").map((label, at) => ({ value: `${at + 1}`.padStart(2, "0"), label }));

/** The choice of a year and a month since which something has lasted, e.g. an employment. The value is the first day of that month. */
export const TenureSince = observer(({ years: most = 70, ...props }: Props) => {
  /** The chosen year or month, while the other one is still missing. */
  const [begun] = useState(() => observable({ year: "", month: "" }));
  const { value, change, control } = useField<string>(props, {
    entry: () => (!begun.year && begun.month ? nls.messages.year : begun.year && !begun.month && nls.messages.month),
  });
  const [year = "", month = ""] = value ? dayOf(value).split("-") : [begun.year, begun.month];
  const [thisYear = "", thisMonth = ""] = getDate("ISO_DATE").split("-");
  const choose = (year: string, month: string) => {
    const isToCome = year === thisYear && month > thisMonth;
    const isWhole = year && month && !isToCome;
    Object.assign(begun, isWhole ? { year: "", month: "" } : { year, month: isToCome ? "" : month });
    change(isWhole ? `${year}-${month}-01` : "");
    if (isWhole) control.onBlur?.(); // other fields depend on it, and are updated on blur
  };
  const years = Array.from({ length: most + 1 }, (_, ago) => `${Number(thisYear) - ago}`).map((one) => ({ value: one, label: one }));
  const part = {
    disabled: props.disabled,
    readOnly: props.readOnly,
    variant: control.variant,
    size: control.size,
    classNames: control.classNames,
    error: !!control.error,
    labelProps: { className: styles.part },
  };
  return (
    <FieldGroup control={control}>
      <ListInput
        {...part}
        label={nls.tenure_year}
        entries={years}
        chosen={years.find(({ value }) => value === year)}
        onChoose={({ value }) => choose(value, month)}
        searched
      />
      <ListInput
        {...part}
        label={nls.tenure_month}
        entries={months.filter(({ value }) => year !== thisYear || value <= thisMonth)}
        chosen={months.find(({ value }) => value === month)}
        onChoose={({ value }) => choose(year, value)}
      />
    </FieldGroup>
  );
});
