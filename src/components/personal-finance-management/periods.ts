/*
 * Offers a fixed set of periods with their labels, and turns a chosen one into start and end dates
 * for a spending query.
 */
import { dayOf, getDate } from "@/base-models/dates";
import { optionsOf } from "@/framework/elements/api/display/options";
import { bundle } from "@/resources/bundle";

const nls = bundle("spend-periods", {
  last30: "Last 30 Days",
  last60: "Last 60 Days",
  last90: "Last 90 Days",
  month: "This Month",
  lastMonth: "Last Month",
});

export type SpendPeriod = keyof typeof nls;
export const periods = optionsOf(nls);

const days: Partial<Record<SpendPeriod, number>> = { last30: 30, last60: 60, last90: 90 };

export interface SpentBetween {
  startDate: string;
  endDate: string;
}

/** Returns the dates of a period. It ends today or, for the last month, at the end of that month. */
export function periodQuery(period: SpendPeriod, today = getDate()): SpentBetween {
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()];
  // Day 0 is the last day of the month before, and month -1 rolls back a year: 31 January 2027
  // gives 1 to 31 December 2026.
  if (period === "lastMonth") return { startDate: dayOf(new Date(year, month - 1, 1)), endDate: dayOf(new Date(year, month, 0)) };
  const count = days[period];
  // A day below 1 rolls back likewise: for 10 March 2026, last30 starts at day -20, which is 8
  // February.
  return { startDate: dayOf(count ? new Date(year, month, day - count) : new Date(year, month, 1)), endDate: dayOf(today) };
}
