import { createRef } from "react";
import { format, joinTexts, withLabel } from "@/base-models/formatters";
import { plainText } from "@/base-models/plain-text";
import { getInstance } from "@/base-models/platform";
import type { Answer } from "@/base-models/request";
import type { ComponentParams } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { type SectionedRows, sectionsOf } from "../display/row-sections";
import type { Row } from "../display/rows";
import { textsOf } from "../display/value";
import type { ConfirmScreenParams, TransactionOutcome } from "./confirmation";
import { linesIn } from "./lines-in";
import { downloadEreceipt } from "./model";
import type { OpenTransaction } from "./open-transaction";
import { statusMessage, successMessage } from "./outcome-texts";
import { isCompleted, statusRecord, transactionStatus } from "./transaction-status";

const texts = confirmTexts.confirm;

export type ConfirmScreen = ReturnType<ReturnType<typeof confirmScreen>>;

/** Returns the view model of the confirm screen. The layers differ in how they open another component. */
export const confirmScreen =
  (openTransaction: OpenTransaction) =>
  ({ params, rootModel, dashboard }: ComponentParams<ConfirmScreenParams>) => {
    const { transactionResponse, alsoWaits } = params;
    const record = statusRecord(transactionResponse);
    const { externalReferenceId, externalReferenceNumber, hostReference } = record;
    const status = transactionStatus(transactionResponse);
    /** True if the bank has refused the transaction or a part of it. If the outcome of another part is unknown, that's more important. */
    const isRefused = status === "REJECT_BY_HOST" || (status !== "UNKNOWN" && !!params.parts?.some((part) => part.status >= 400));
    /** True if the bank has accepted a part of the transaction. If users only read about an error, they would request all of it again. */
    const isTakenInPart = status !== "REJECT_BY_HOST" && !!params.parts?.some((part) => part.status < 400);
    const concluded: TransactionOutcome = {
      transactionResponse,
      status,
      pending: params.pending && isCompleted(transactionResponse),
      transactionName: params.transactionName ?? texts.DEFAULT_TXN_NAME,
      transactionID: record.status?.referenceNumber,
      hostReferenceNumber: params.hostReferenceNumber ?? externalReferenceId ?? externalReferenceNumber ?? hostReference,
    };
    // A part of an approved request can be refused, too.
    const errors = ["REJECT_BY_HOST", "FINAL_LEVEL_APPROVED"].includes(status!)
      ? record.transactionAction?.transactionDTO?.errors
      : undefined;
    const title = params.heading ?? format(texts.confirmation, { txnName: concluded.transactionName });
    const outcome: readonly Row[] = [
      { label: texts.statusWord, value: statusMessage(concluded, params.statusMessages) },
      { label: texts.reason, value: plainText(record.unpaid?.reason) || errors?.map(({ errorMessage }) => plainText(errorMessage)) },
      { label: texts.referenceNo, value: concluded.transactionID },
      { label: withLabel(alsoWaits?.name, texts.referenceNo), value: alsoWaits?.referenceNumber },
      { label: texts.hostReferenceID, value: concluded.hostReferenceNumber !== concluded.transactionID && concluded.hostReferenceNumber },
      { label: texts.serviceRequestNumber, value: params.serviceNo },
    ];
    const rows: SectionedRows = [...outcome, ...(params.confirmScreenDetails ?? [])];

    if (status === "INITIATED") {
      const [, ...way] = dashboard.screenStack?.() ?? [];
      // Only loaded here, as few users have an approver.
      import("../forms/entries").then(({ keepPlace }) => keepPlace(transactionResponse as Answer, way, params.again));
    }

    const sentence = successMessage(concluded, params.successMessage);
    const details = createRef<HTMLDivElement>();
    return {
      ...concluded,
      params,
      dashboard,
      /** The element with the content that isn't in the rows. */
      details,
      /** The view model of the flow that ends here. */
      rootModel,
      /** Status and reference numbers. */
      outcome,
      /** The status and reference numbers, followed by what was sent. */
      rows,
      isRefused,
      isTakenInPart,
      successMessage: sentence,
      /** The message for a user who has left the flow before its end. */
      notice: {
        text: [
          withLabel(title, sentence),
          ...(params.warning ? [params.warning] : []),
          ...(concluded.transactionID ? [withLabel(texts.referenceNo, concluded.transactionID)] : []),
        ].join(" "),
        severity: isRefused ? "ERROR" : "DONE",
      },
      opened() {
        dashboard.headerName = title;
        dashboard.isConfirmScreenVisited = true;
      },
      openTransaction: (component: string, family: string, moduleURL?: string, accountsArea?: boolean, data?: object) =>
        openTransaction(dashboard, component, family, moduleURL, accountsArea, data),
      downloadEreceipt: () => downloadEreceipt(concluded.transactionID!, params.eReceiptRequired === "internal" ? "internal" : "domestic"),
      async share() {
        const lines = sectionsOf(rows).flatMap((section) => [section.heading ?? [], section.rows.flatMap(lineOf)].flat());
        if (details.current) lines.push(...linesIn(details.current));
        await (await getInstance()).callBehaviour("share", { title, text: lines.join("\n") });
      },
    };
  };

const lineOf = ({ label, value, ...manner }: Row) => {
  const words = joinTexts(textsOf(value, manner));
  return words ? [withLabel(label, words)] : [];
};
