import type { Answer } from "@/framework/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";
import { keepPlace } from "../forms/entries";

/**
 * Goes on after a change on the spot. A maker's waits for an approver: nothing has changed yet, which the confirm screen says. If it is sent back,
 * he finds the page again, with these parameters beside its own.
 */
export function settled(
  dashboard: DashboardContext,
  answer: Answer,
  transactionName: string,
  goOn: () => unknown,
  again?: object,
): unknown {
  if (answer.getResponseStatus() !== 202) return goOn();
  keepPlace(answer, dashboard.way?.()[0], again);
  return dashboard.loadComponent("confirm-screen", { transactionResponse: answer, transactionName });
}
