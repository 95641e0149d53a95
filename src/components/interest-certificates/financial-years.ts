import { format } from "@/base-models/formatters";
import { nls } from "./interest-certificates.texts";

export interface FinancialYear {
  /** The year in which it starts, on 1 April. */
  value: string;
  label: string;
  fromDate: string;
  toDate: string;
  /** The same day as `toDate`, but always in full, e.g. `2025-01-07`. */
  lastDay: string;
}

/** Formats a day without leading zeros, e.g. `2025-1-7`. The bank expects this for the end of the current year. */
const brief = (day: string) => day.replaceAll("-0", "-");

/** Returns the financial year that contains this day and those before it, the oldest first. The current year ends on this day. */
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
