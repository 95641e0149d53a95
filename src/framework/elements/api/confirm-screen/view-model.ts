import { format } from "@/framework/base-models/formatters";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/confirm-screen";
import type { Concluded, ConfirmScreenParams } from "./confirmation";
import { downloadEreceipt } from "./model";
import type { OpenTransaction } from "./open-transaction";
import { statusMessage, successMessage } from "./outcome-texts";
import { recordOf, transactionStatus } from "./transaction-status";

export type ConfirmScreen = ReturnType<ReturnType<typeof confirmScreen>>;

/** The layers differ in how they lead on to another component. */
export const confirmScreen =
  (openTransaction: OpenTransaction) =>
  ({ params, rootModel, dashboard }: ComponentParams<ConfirmScreenParams>) => {
    const { transactionResponse } = params;
    const record = recordOf(transactionResponse);
    const { externalReferenceId, externalReferenceNumber, hostReference } = record;
    const status = transactionStatus(transactionResponse);
    const concluded: Concluded = {
      transactionResponse,
      status,
      transactionName: params.transactionName ?? nls.confirm.DEFAULT_TXN_NAME,
      transactionID: record.status?.referenceNumber,
      hostReferenceNumber: params.hostReferenceNumber ?? externalReferenceId ?? externalReferenceNumber ?? hostReference,
    };
    const [error] = record.transactionAction?.transactionDTO?.errors ?? [];

    return {
      ...concluded,
      params,
      dashboard,
      /** The flow that ends here. */
      rootModel,
      statusMessage: statusMessage(concluded, params.statusMessages),
      successMessage: successMessage(concluded, params.successMessage),
      reason: status === "REJECT_BY_HOST" && error ? plainText(error.errorMessage) : undefined,

      opened() {
        dashboard.headerName = format(nls.confirm.confirmation, { txnName: concluded.transactionName });
        dashboard.isConfirmScreenVisited = true;
      },
      openTransaction: (component: string, family: string, moduleURL?: string, accountsArea?: boolean, data?: object) =>
        openTransaction(dashboard, component, family, moduleURL, accountsArea, data),
      downloadEreceipt: () => downloadEreceipt(concluded.transactionID!, params.eReceiptRequired === "internal" ? "internal" : "domestic"),
    };
  };

const plainText = (markup: string) => new DOMParser().parseFromString(markup, "text/html").body.textContent;
