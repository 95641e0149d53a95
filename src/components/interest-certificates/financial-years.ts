import { format } from "@/base-models/formatters";
import { nls } from "./interest-certificates.texts";

export interface FinancialYear {
  /** The year in which it starts, on 1 April. */
  value: string;
  label: string;
  fromDate: string;
  toDate: string;
  /** The day that `toDate` stands for. */
  lastDay: string;
}

/** A day as the bank expects the end of a year that isn't over: 2025-1-7. */
const brief = (day: string) => day.replaceAll("-0", "-");

/** The financial year that holds a day and the ones before it, the oldest first. The current one lasts up to that day. */
export function financialYears(today: string, count = 3): FinancialYear[] {
  const year = Number(today.slice(0, 4));
  const current = today.slice(5) < "04-01" ? year - 1 : year;
  return Array.from({ length: count }, (_, at) => {
    const fromYear = current - count + 1 + at;
    const lastDay = fromYear === current ? today : `${fromYear + 1}-03-31`;
    return {
      value: String(fromYear),
      label: format(nls.year, { fromYear, toYear: fromYear + 1 }),
      fromDate: `${fromYear}-04-01`,
      toDate: fromYear === current ? brief(today) : lastDay,
      lastDay,
    };
  });
}
