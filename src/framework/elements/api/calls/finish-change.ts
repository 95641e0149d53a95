import type { Answer } from "@/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";

/**
 * Continues after a change that was made without a form. If the change awaits approval, nothing has changed yet, so the confirm screen is
 * shown instead. If it's then sent back, its maker returns to the page, which also receives the parameters in `again`.
 */
export const finishChange = (
  dashboard: DashboardContext,
  answer: Answer,
  transactionName: string,
  goOn: () => unknown,
  again?: object,
): unknown =>
  answer.getResponseStatus() === 202
    ? dashboard.loadComponent("confirm-screen", { transactionResponse: answer, transactionName, again })
    : goOn();
