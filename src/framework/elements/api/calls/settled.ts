import type { Answer } from "@/framework/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";

/** Goes on after a change on the spot. A maker's waits for an approver: nothing has changed yet, which the confirm screen says. */
export function settled(dashboard: DashboardContext, answer: Answer, transactionName: string, goOn: () => unknown): unknown {
  return answer.getResponseStatus() === 202
    ? dashboard.loadComponent("confirm-screen", { transactionResponse: answer, transactionName })
    : goOn();
}
