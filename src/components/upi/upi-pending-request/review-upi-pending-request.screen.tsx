/*
 * Shows a pending request for money for a last check and pays it on confirmation. The request
 * comes in full as a parameter from the list of pending requests, so nothing is loaded here, and
 * only its id goes to payRequest.
 */
import type { Row } from "@/framework/elements/api/display/rows";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { MoneyRequest } from "@/records/upi";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { payRequest } from "../upi";
import { nls } from "./review-upi-pending-request.texts";

const { PendingRequests: labels } = nls;

/**
 * Builds the rows that the review and the confirmation have in common; a row added here appears in
 * both. The recipient's name and address share one row.
 */
const rowsOf = (request: MoneyRequest): Row[] => [
  { label: labels.SendMoneyto, value: [request.receiverName, request.creditVpaId] },
  { label: labels.SendFrom, value: request.debitVpaId },
  { label: labels.Amount, value: request.amount },
  { label: labels.DateofRequest, value: request.requestDate },
  { label: labels.ExpiryDate, value: request.expiryDate },
  { label: labels.Note, value: request.remarks },
];

/** The review before a request for money is paid. It shows who receives the money. */
export default screen(
  ({ params }: ComponentParams<{ data: MoneyRequest }>) => params.data,
  (request) => (
    <Review
      transactionName={nls.componentHeader}
      banner={nls.reviewUpiPendingRequest}
      rows={[...rowsOf(request), { label: labels.ReferenceNumber, value: request.requestId }]}
      submit={reviewed.confirm}
      onConfirm={() => payRequest(request.requestId)}
      confirmation={{
        confirmScreenDetails: rowsOf(request), // without the request's reference number, as the payment has its own
        actions: [{ label: labels.makeAnotherTransfer, opens: "upi-pending-request" }],
      }}
    />
  ),
);
