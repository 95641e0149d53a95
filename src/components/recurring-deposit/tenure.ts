import { format, plural } from "@/base-models/formatters";
import type { Tenure } from "@/base-models/values";
import { nls } from "./tenure.texts";

type Unit = "day" | "month" | "year";

/** "1 Month", "2 Months". None is told as one is. */
export const countText = (count: number, unit: Unit): string => plural(nls[unit], count);

/** Recurring deposits run for whole months, told as years and months. */
export const monthsOf = ({ years, months }: Tenure): number => Number(years ?? 0) * 12 + Number(months ?? 0);

const partsOf = (tenure: Tenure) => [Math.floor(monthsOf(tenure) / 12), monthsOf(tenure) % 12] as const;

/** Always both parts: "2 Years, 0 Month". */
export function formatTenure(tenure: Tenure): string {
  const [years, months] = partsOf(tenure);
  return format(nls.tenureDetail, { years: countText(years, "year"), months: countText(months, "month") });
}

/** A limit is told by what there is of it: "6 Months". */
export function boundText(tenure: Tenure): string {
  const [years, months] = partsOf(tenure);
  return years && months
    ? formatTenure(tenure)
    : [years && countText(years, "year"), months && countText(months, "month")].filter(Boolean).join("");
}

/** Nothing where the product doesn't tell both. */
export const boundsText = (min: Tenure, max: Tenure): string =>
  monthsOf(min) && monthsOf(max) ? format(nls.productTenureMessage, { minTenure: boundText(min), maxTenure: boundText(max) }) : "";

const range = (from: number, to: number, unit: Unit) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, at) => ({ value: from + at, label: countText(from + at, unit) }));

/** In months. A deposit runs for one at least; where no longest term is known, as many years can be chosen as in other fields. */
const boundsOf = (min: Tenure, max: Tenure) => [monthsOf(min) || 1, monthsOf(max) || 40 * 12] as const;

/** The years to choose from, and the months beside so many of them, within a product's limits. */
export function yearOptions(min: Tenure, max: Tenure) {
  const [least, most] = boundsOf(min, max);
  return range(Math.floor(least / 12), Math.floor(most / 12), "year");
}

export function monthOptions(years: number, min: Tenure, max: Tenure) {
  const [least, most] = boundsOf(min, max).map((bound) => bound - years * 12);
  return range(Math.max(0, least!), Math.min(11, most!), "month");
}
