import { dayOf, getDate } from "@/base-models/dates";
import type { StatementPeriod } from "./model";
import { nls } from "./texts";

const { errorMessage: texts } = nls;

/** A date's day so many years later. */
const after = (date: string, years: number) => {
  const day = new Date(`${date}T00:00`);
  day.setFullYear(day.getFullYear() + years);
  return dayOf(day);
};

/** By the years that a statement may span: how many years ago it may begin, and what is said otherwise. */
const rules = {
  1: { tooLong: texts.error1Years, since: 10, tooOld: texts.error10Years },
  5: { tooLong: texts.error5Years, since: 5, tooOld: texts.error5YearsFromCurrentDate },
};

export type Years = keyof typeof rules;

/** What is wrong with a period that may span so many years. */
export function periodFault({ fromDate, toDate }: StatementPeriod, years: Years): string | undefined {
  const { tooLong, since, tooOld } = rules[years];
  if (fromDate > toDate) return texts.errorFromGreaterThanTo;
  if (after(fromDate, years) < toDate) return tooLong;
  return after(fromDate, since) < getDate("ISO_DATE") ? tooOld : undefined;
}
