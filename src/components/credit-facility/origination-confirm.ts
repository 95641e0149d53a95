import type { Answer } from "@/framework/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";
import { conclude } from "@/framework/elements/api/confirm-screen/conclude";
import { confirmTemplate } from "@/framework/elements/api/confirm-screen/confirm-template";
import { openTransaction } from "@/framework/elements/api/confirm-screen/open-transaction";
import { confirmScreen } from "@/framework/elements/api/confirm-screen/view-model";
import type { SegmentContainer } from "@/framework/elements/api/segment-container/view-model";
import { type ComponentParams, screen } from "@/framework/screen";

interface Params {
  callAnswer: Answer<{ midOfficeRefNo?: string }>;
}

interface Words {
  name: string | ((container: SegmentContainer) => string);
  /** What the application's number is called. */
  number: string;
  again: string;
  tracker: string;
  /** Begins another application. */
  onAgain: (dashboard: DashboardContext, container: SegmentContainer) => unknown;
}

/** What became of an application for credit, with the ways to follow it and to another one. */
export const originationConfirm = ({ name, number, again, tracker, onAgain }: Words) =>
  screen(({ params: { callAnswer }, rootModel, ...given }: ComponentParams<Params, SegmentContainer>) => {
    const transactionName = typeof name === "function" ? name(rootModel) : name;
    const actions = [
      { label: tracker, onClick: () => given.dashboard.loadComponent("application-tracker-film-strip") },
      { label: again, onClick: () => onAgain(given.dashboard, rootModel) },
    ];
    const rows = [{ label: number, value: callAnswer.midOfficeRefNo }];
    return confirmScreen(openTransaction)({
      ...given,
      rootModel,
      params: conclude(callAnswer, { transactionName, confirmation: { actions } }, rows),
    });
  }, confirmTemplate);
