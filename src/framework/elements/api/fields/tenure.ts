import { getDate } from "@/base-models/dates";
import { joinedUnits, plural } from "@/base-models/formatters";
import type { Tenure } from "@/base-models/values";
import { nls as generic } from "@/resources/nls/generic";

/** A length of time in the records of calculators and goals, which use singular names. */
export type SingularTenure = { year?: number | null; month?: number | null; day?: number | null; hour?: number | null };

const tenureParts = ["years", "months", "days", "hours"] as const;
export type TenurePart = (typeof tenureParts)[number];

/** Returns the name that a record uses for a part, e.g. `years` or `year`. */
export const memberOf = (tenure: object, part: TenurePart) =>
  (tenureParts.some((one) => one.slice(0, -1) in tenure) ? part.slice(0, -1) : part) as keyof Tenure;

const countOf = (tenure: Tenure | SingularTenure, part: TenurePart): number => Number((tenure as Tenure)[memberOf(tenure, part)] ?? 0);

/**
 * Returns when a tenure ends if it begins today, in ms, to find out which of two is longer. Days beyond the end of a month continue in the
 * next one.
 */
export function tenureEnd(tenure: Tenure | SingularTenure = {}): number {
  const [years, months, days, hours] = tenureParts.map((part) => countOf(tenure, part));
  const today = getDate();
  return new Date(today.getFullYear() + years!, today.getMonth() + months!, today.getDate() + days!, hours).getTime();
}

/** Formats a tenure, e.g. "1 year 6 months". */
export const tenureText = (tenure: Tenure | SingularTenure = {}): string =>
  joinedUnits(
    tenureParts.map((part) => {
      const count = countOf(tenure, part);
      const { tenure: texts } = generic.common;
      return count && plural(texts[part.slice(0, -1) as keyof typeof texts], count);
    }),
  );
