import type { Answer } from "@/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";

/**
 * Goes on after a change on the spot. A maker's waits for an approver: nothing has changed yet, which the confirm screen says. If it is sent back,
 * he finds the page again, with these parameters beside its own.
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
