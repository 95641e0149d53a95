import type { Answer } from "@/base-models/request";
import type { SegmentContainer } from "@/components/process-management/segment-container/view-model";
import type { DashboardContext } from "@/framework/dashboard-context";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { confirmTemplate } from "@/framework/elements/api/confirm-screen/confirm-template";
import { openTransaction } from "@/framework/elements/api/confirm-screen/open-transaction";
import { isCompleted, statusRecord } from "@/framework/elements/api/confirm-screen/transaction-status";
import { confirmScreen } from "@/framework/elements/api/confirm-screen/view-model";
import type { Row } from "@/framework/elements/api/display/rows";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import { nls } from "./facility-application.texts";

interface Params {
  callAnswer: Answer<{ midOfficeRefNo?: string }>;
}

interface Words {
  name: string | ((container: SegmentContainer) => string);
  /** What the application's number is called. */
  number: string;
  again: string;
  tracker: string;
  /** What the application is about, where that exists already. */
  about?: (container: SegmentContainer) => Row | undefined;
  /** Begins another application. */
  onAgain: (dashboard: DashboardContext, container: SegmentContainer) => unknown;
}

/** What became of an application for credit, with the ways to follow it and to another one. */
export const originationConfirm = ({ name, number, again, tracker, about, onAgain }: Words): Screen<Params> =>
  screen(({ params: { callAnswer }, rootModel, ...given }: ComponentParams<Params, SegmentContainer>) => {
    const transactionName = typeof name === "function" ? name(rootModel) : name;
    const { dashboard } = given;
    const transactionId = statusRecord(callAnswer).status?.referenceNumber;
    // The tracker has it once an approver has agreed. Until then it stands among the requests.
    const follow =
      isCompleted(callAnswer) || !transactionId
        ? { label: tracker, opens: "application-tracker-film-strip" as const }
        : { label: nls.viewRequest, onClick: () => dashboard.loadComponent("transaction-detail", { transactionId }) };
    const actions = [follow, { label: again, onClick: () => onAgain(dashboard, rootModel) }];
    const rows = [{ label: number, value: callAnswer.midOfficeRefNo }, about?.(rootModel)];
    return confirmScreen(openTransaction)({
      ...given,
      rootModel,
      params: confirmParams(callAnswer, { transactionName, confirmation: { actions } }, rows),
    });
  }, confirmTemplate);
