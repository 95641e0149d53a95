import { dayOf, getDate } from "@/base-models/dates";
import type { StatementPeriod } from "./model";
import { nls } from "./texts";

const { errorMessage: texts } = nls;

/** Returns the date after this number of years. */
const after = (date: string, years: number) => {
  const day = new Date(`${date}T00:00`);
  day.setFullYear(day.getFullYear() + years);
  return dayOf(day);
};

/** The rules for a period, by its maximum length in years. `since` says how many years ago it may start. The texts are errors. */
const rules = {
  1: { tooLong: texts.error1Years, since: 10, tooOld: texts.error10Years },
  5: { tooLong: texts.error5Years, since: 5, tooOld: texts.error5YearsFromCurrentDate },
};

export type Years = keyof typeof rules;

/** Returns the error in a period that may have this maximum length. Undefined if it's valid. */
export function periodFault({ fromDate, toDate }: StatementPeriod, years: Years): string | undefined {
  const { tooLong, since, tooOld } = rules[years];
  if (fromDate > toDate) return texts.errorFromGreaterThanTo;
  if (after(fromDate, years) < toDate) return tooLong;
  return after(fromDate, since) < getDate("ISO_DATE") ? tooOld : undefined;
}
