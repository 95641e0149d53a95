/*
 * Keeps one customer's sample budgets, dated by periodFrom relative to today so that both cover
 * the current month.
 */
import type { Budget as AppBudget } from "@/records/personal-finance";
import { later } from "../../data/dates";
import { local } from "../../data/market";
import { parties } from "../../data/parties";
import { today } from "../../server/clock";
import { stored } from "../../server/state";

export interface Budget extends AppBudget {
  partyId: string;
}

/** The first and last day of a number of whole months, beginning with the month that contains `day`. */
export function periodFrom(day: string, months: number) {
  const startDate = `${day.slice(0, 7)}-01`;
  // The end is the start plus `months`, less one day: 2024-05-17 with 1 gives 2024-05-01 to
  // 2024-05-31.
  return { startDate, endDate: later(startDate, { months, days: -1 }) };
}

/**
 * The second budget starts two months before the first of this month, so its three months end with
 * the current one.
 */
export const budgets = stored((): Budget[] => [
  {
    budgetId: "700001",
    versionId: 1,
    partyId: parties.asha.id.value,
    categoryId: "SC01",
    amount: local(20_000),
    frequency: "Monthly",
    periodicity: "Once",
    ...periodFrom(today(), 1),
  },
  {
    budgetId: "700002",
    versionId: 1,
    partyId: parties.asha.id.value,
    categoryId: "SC02",
    amount: local(12_000),
    frequency: "Monthly",
    periodicity: "Custom",
    ...periodFrom(later(`${today().slice(0, 7)}-01`, { months: -2 }), 3),
  },
]);
