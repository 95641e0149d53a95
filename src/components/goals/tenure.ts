import { format } from "@/base-models/formatters";
import type { GoalProduct } from "@/records/goals";
import { nls } from "./goal-calculator/texts";
import { nls as common } from "./goals.texts";

/** The time until a goal is due, while it's being entered. */
export interface EnteredTenure {
  year: number | null;
  month: number | null;
}

const mostMonths = 11;

export function wrongTenure({ year, month }: EnteredTenure, { goalTenureParameter }: GoalProduct): string | false {
  const { minTenure, maxTenure } = goalTenureParameter;
  if ((year ?? 0) > maxTenure.years) return format(nls.maxYears, { maxYear: maxTenure.years });
  if ((month ?? 0) > mostMonths) return format(nls.maxMonths, { maxMonth: mostMonths });
  return (year ?? 0) * 12 + (month ?? 0) < minTenure.years * 12 && common.invalidTenure;
}

/** Replaces the missing parts of a tenure by zero. */
export const wholeTenure = ({ year, month }: EnteredTenure) => ({ year: year ?? 0, month: month ?? 0 });

/** Returns the entered tenure. Undefined if it's empty, or if the product doesn't allow it. */
export function allowedTenure(entered: EnteredTenure, product: GoalProduct): ReturnType<typeof wholeTenure> | undefined {
  const tenure = wholeTenure(entered);
  return tenure.year + tenure.month > 0 && !wrongTenure(entered, product) ? tenure : undefined;
}
