import { format, plural } from "@/base-models/formatters";
import type { Tenure } from "@/base-models/values";
import { nls } from "./tenure.texts";

type Unit = "day" | "month" | "year";

/** Formats a count, e.g. "1 Month" or "2 Months". Zero is singular: "0 Month". */
export const countText = (count: number, unit: Unit): string => plural(nls[unit], count);

/** Returns the term of a recurring deposit in months. Such terms have no days. */
export const monthsOf = ({ years, months }: Tenure): number => Number(years ?? 0) * 12 + Number(months ?? 0);

const partsOf = (tenure: Tenure) => [Math.floor(monthsOf(tenure) / 12), monthsOf(tenure) % 12] as const;

/** Formats a term, always with both parts: "2 Years, 0 Month". */
export function formatTenure(tenure: Tenure): string {
  const [years, months] = partsOf(tenure);
  return format(nls.tenureDetail, { years: countText(years, "year"), months: countText(months, "month") });
}

/** Formats a limit, without a part that is zero: "6 Months". */
export function boundText(tenure: Tenure): string {
  const [years, months] = partsOf(tenure);
  return years && months
    ? formatTenure(tenure)
    : [years && countText(years, "year"), months && countText(months, "month")].filter(Boolean).join("");
}

/** Returns a hint with a product's limits. Empty if one of them is missing. */
export const boundsText = (min: Tenure, max: Tenure): string =>
  monthsOf(min) && monthsOf(max) ? format(nls.productTenureMessage, { minTenure: boundText(min), maxTenure: boundText(max) }) : "";

const range = (from: number, to: number, unit: Unit) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, at) => ({ value: from + at, label: countText(from + at, unit) }));

/** Returns the limits in months. By default, a deposit runs for at least one month and at most 40 years, as in other fields. */
const boundsOf = (min: Tenure, max: Tenure) => [monthsOf(min) || 1, monthsOf(max) || 40 * 12] as const;

/** Returns the years that can be chosen within a product's limits. `monthOptions` returns the months that can be added to them. */
export function yearOptions(min: Tenure, max: Tenure) {
  const [least, most] = boundsOf(min, max);
  return range(Math.floor(least / 12), Math.floor(most / 12), "year");
}

export function monthOptions(years: number, min: Tenure, max: Tenure) {
  const [least, most] = boundsOf(min, max).map((bound) => bound - years * 12);
  return range(Math.max(0, least!), Math.min(11, most!), "month");
}
