/*
 * Links the task of a transfer to its review, and reopens the form with the transfer's `intbks` if
 * it is sent back.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { MoneyMove } from "../money-moves";

export default {
  VAMA_F_MVM: {
    review: "review-move-money",
    again: (dashboard: DashboardContext, { intbks }: MoneyMove) => dashboard.loadNamed("create-move-money", { sentBack: { intbks } }),
  },
} satisfies Reviews;
