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
  /** The label of the application's number. */
  number: string;
  again: string;
  tracker: string;
  /** Returns a row about the existing record that the application changes, if there is one. */
  about?: (container: SegmentContainer) => Row | undefined;
  /** Starts another application. */
  onAgain: (dashboard: DashboardContext, container: SegmentContainer) => unknown;
}

/** Creates the confirm screen for an application for credit. It leads to the application's status and to another application. */
export const originationConfirm = ({ name, number, again, tracker, about, onAgain }: Words): Screen<Params> =>
  screen(({ params: { callAnswer }, rootModel, ...given }: ComponentParams<Params, SegmentContainer>) => {
    const transactionName = typeof name === "function" ? name(rootModel) : name;
    const { dashboard } = given;
    const transactionId = statusRecord(callAnswer).status?.referenceNumber;
    // The tracker only contains the application once it's approved. Until then, it's among the requests.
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
