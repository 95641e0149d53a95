import { addMonths, getDate } from "@/base-models/dates";
import { DateField, type DateFieldProps } from "./date-field";

/** How old somebody is who was born on the day that stands as the example. The calendar opens there, too. */
const usualAge = 30;

/** The day on which somebody was born. */
export const BirthDateField = (props: DateFieldProps) => (
  <DateField max={getDate("ISO_DATE")} usual={addMonths(getDate("ISO_DATE"), -12 * usualAge)} {...props} />
);
