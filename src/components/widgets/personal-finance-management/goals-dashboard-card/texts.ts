/*
 * Texts of the goals card; `totalGoals` is filled with the number of active goals.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("goals-dashboard-card", {
  header: "Goals",
  active: "Currently, you have {totalGoals} active goals!",
  nextDue: "Next Due",
  none: "No goals currently exist.",
  createGoal: "Create Goal",
  manageGoals: "Manage Goals",
});
