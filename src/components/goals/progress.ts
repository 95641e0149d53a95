import { dayOf } from "@/base-models/dates";
import type { WholeGoal } from "./model";

/** Returns how much of a goal has been saved, in per cent with up to two decimals. It's never more than 100. */
export function achievedOf({ currentAmount, targetAmount }: Pick<WholeGoal, "currentAmount" | "targetAmount">): number {
  if (!targetAmount.amount) return 0;
  return Math.min(100, Math.round((10_000 * currentAmount.amount) / targetAmount.amount) / 100);
}

/** Returns the years, months and days from one day to another. They're zero if the second day has come. */
export function timeLeft(from: Date, until: string): { year: number; month: number; day: number } {
  const end = dayOf(until);
  const after = (months: number, days = 0) => dayOf(new Date(from.getFullYear(), from.getMonth() + months, from.getDate() + days));
  let [months, day] = [0, 0];
  while (after(months + 1) <= end) months++;
  while (after(months, day + 1) <= end) day++;
  return { year: Math.floor(months / 12), month: months % 12, day };
}
