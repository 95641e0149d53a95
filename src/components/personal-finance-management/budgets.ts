import { dayOf } from "@/base-models/dates";
import { rounded } from "@/base-models/money";
import { checkConflict } from "@/base-models/service/changes";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Budget } from "@/records/personal-finance";
import type { SpendSum } from "./spends";

/** A budget with what was spent of it. */
export interface BudgetUse extends Budget {
  categoryName: string;
  /** In whole units. */
  consumedAmount: number;
  /** In per cent, cut to two decimals. */
  consumed: number;
}

export const fetchBudgets = (): Promise<readonly Budget[]> =>
  fetchList("budgetDTOs", {
    url: "budget",
    mockedUrl: "design-dashboard/data/personal-finance-management/budgets-dashboard-card",
  });

export function useOf(budget: Budget, sums: readonly SpendSum[], categoryName: string): BudgetUse {
  const { amount, currency } = budget.amount;
  const spent = sums.find((sum) => sum.categoryId === budget.categoryId && sum.currency === currency)?.totalSpent ?? 0;
  // Rounded first, as computers store decimals inexactly: 57 % could otherwise become 56.99 %.
  const consumed = amount ? Math.floor(Number(((spent * 10_000) / amount).toFixed(6))) / 100 : spent && 100;
  return { ...budget, categoryName, consumedAmount: Math.round(spent), consumed };
}

const monthOf = (month: string) => month.split("-").map(Number) as [year: number, month: number];

/** Returns the number of months from one month to another, both included, e.g. from `2026-11` to `2027-02`. */
export function monthsFrom(from: string, to: string): number {
  const [[startYear, start], [endYear, end]] = [monthOf(from), monthOf(to)];
  return 12 * (endYear - startYear) + (end - start) + 1;
}

/** Returns the amount for one month of a budget. */
export const monthlyOf = ({ amount: { amount, currency }, startDate, endDate }: Budget): number =>
  rounded(amount / monthsFrom(dayOf(startDate), dayOf(endDate)), currency);

export function monthAfter(month: string, count = 1): string {
  const [year, number] = monthOf(month);
  const months = year * 12 + number - 1 + count;
  return `${Math.floor(months / 12)}-${String((months % 12) + 1).padStart(2, "0")}`;
}

export interface BudgetEntry {
  categoryId: string;
  amount: number | null;
  periodicity: Budget["periodicity"];
  /** The first month, e.g. `2026-11`. `to` is the last one. */
  from: string;
  to: string;
}

/** Converts the entries to the request. Only a budget for months that the customer has chosen contains its dates. */
export function budgetOf({ categoryId, amount, periodicity, from, to }: BudgetEntry, currency: string) {
  const [year, month] = monthOf(to);
  return {
    categoryId,
    amount: { amount: amount!, currency },
    frequency: "Monthly" as const,
    periodicity,
    customPeriodicityValue: periodicity === "Custom" ? monthsFrom(from, to) : null,
    ...(periodicity === "Custom" && {
      startDate: `${from}-01`,
      endDate: `${to}-${new Date(year, month, 0).getDate()}`,
    }),
  };
}

type Sent = ReturnType<typeof budgetOf>;

export const createBudget = (budget: Sent): Promise<unknown> => baseService.add({ url: "budget", body: budget });

export async function updateBudget(budget: Sent, present: Budget, showAnew: () => unknown): Promise<void> {
  const { budgetId, versionId } = present;
  const sent = { ...budget, versionId };
  const read = async () => (await fetchBudgets()).find((one) => one.budgetId === budgetId);
  await checkConflict({ record: present, read }, sent, showAnew);
  await baseService.update({ url: "budget/{budgetId}", body: sent }, { budgetId });
}

export const deleteBudget = ({ budgetId }: Budget): Promise<unknown> => baseService.remove({ url: "budget/{budgetId}" }, { budgetId });
