import { sumOf } from "@/base-models/money";
import { daysBetween, earlierOf, later } from "../../data/dates";

/** An amount, and the day from which it earns interest. */
export interface Part {
  amount: number;
  since: string;
}

const isLeap = (year: number) => (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0;

/**
 * Simple interest for a period. In a leap year, a day is a 366th of the year. The amount is in paise, the rate in hundredths of a percent.
 */
function simple(paise: number, rate: number, from: string, to: string): number {
  let share = 0;
  for (let start = from.slice(0, 10); start < to.slice(0, 10); ) {
    const year = Number(start.slice(0, 4));
    const end = earlierOf(`${year + 1}-01-01`, to.slice(0, 10));
    share += daysBetween(start, end) / (isLeap(year) ? 366 : 365);
    start = end;
  }
  return Math.round((paise * rate * share) / 10_000);
}

/**
 * The interest on an amount between two days, in rupees and rounded to the paisa. The rate is in % per year.
 * With compounding, each full quarter's interest is added to the amount, and the days after the last full quarter earn simple interest.
 */
export function interestOn({ amount, since }: Part, rate: number, until: string, compounding = true): number {
  const hundredths = Math.round(rate * 100);
  const sum = Math.round(amount * 100);
  let grown = sum;
  let start = since;
  if (compounding)
    for (let quarter = 1; later(since, { months: 3 * quarter }) <= until.slice(0, 10); quarter++) {
      grown += Math.round((grown * hundredths) / 40_000);
      start = later(since, { months: 3 * quarter });
    }
  return (grown + simple(grown, hundredths, start, until) - sum) / 100;
}

/** The interest on a deposit that was paid in at several times. */
export const interestOnAll = (parts: readonly Part[], rate: number, until: string, compounding = true): number =>
  sumOf(
    parts.filter(({ since }) => since.slice(0, 10) < until.slice(0, 10)).map((part) => interestOn(part, rate, until, compounding)),
    "INR",
  );
