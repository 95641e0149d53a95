/*
 * Texts of the budgets card; `totalSpend` is filled with the number of budgets, not with an
 * amount.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("budgets-dashboard-card", {
  header: "Budgets",
  set: "You have set {totalSpend} budget categories!",
  none: "No Budget exists.",
  createBudget: "Create Budget",
  manageBudgets: "Manage Budgets",
});
