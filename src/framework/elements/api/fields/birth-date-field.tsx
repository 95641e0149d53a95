import { addMonths, getDate } from "@/base-models/dates";
import { DateField, type DateFieldProps } from "./date-field";

/** The age, in years, that the field's example date assumes. The calendar opens at that date, too. */
const usualAge = 30;

export const BirthDateField = (props: DateFieldProps) => (
  <DateField max={getDate("ISO_DATE")} usual={addMonths(getDate("ISO_DATE"), -12 * usualAge)} {...props} />
);
