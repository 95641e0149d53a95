import { dayOf, getDate } from "@/base-models/dates";
import { nls } from "@/resources/nls/statement-request";
import type { StatementPeriod } from "./model";

const { errorMessage: texts } = nls;

/** A date's day so many years later. */
const after = (date: string, years: number) => {
  const day = new Date(`${date}T00:00`);
  day.setFullYear(day.getFullYear() + years);
  return dayOf(day);
};

/** How far back the bank keeps statements. */
const keptFor = 10;

/** What is wrong with a period that may span so many years. */
export function periodFault({ fromDate, toDate }: StatementPeriod, years: number): string | undefined {
  if (fromDate > toDate) return texts.errorFromGreaterThanTo;
  if (after(fromDate, keptFor) < getDate("ISO_DATE")) return texts.error10Years;
  if (after(fromDate, years) < toDate) return years === 1 ? texts.error1Years : texts.error5Years;
  return undefined;
}
