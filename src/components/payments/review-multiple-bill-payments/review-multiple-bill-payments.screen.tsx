/*
 * Shows several bill payments for one last check and sends them together when the user confirms.
 * The rows list the bills one after the other, numbered from 1. After sending, the outcomes go to
 * the status screen, which takes over from here. Requests, answers and outcomes are matched by
 * position alone, so nothing may reorder or filter them on the way.
 */
import { format } from "@/base-models/formatters";
import { batchCalls } from "@/base-models/service/batch-calls";
import { billPayment } from "@/components/bill-payments/payment";
import { asTold } from "@/framework/elements/api/confirm-screen/as-told";
import { saveEntries } from "@/framework/elements/api/forms/entries";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { billRows } from "../bill-payments/bill-rows";
import { nls } from "../multiple-bill-payments.texts";
import type { BillOutcome, PaymentRequest } from "../multiple-bill-payments-status/outcome";

interface Params {
  requests: readonly PaymentRequest[];
}

/** Sends all payments in one batch, and returns their outcomes in the same order. */
async function payAll(requests: readonly PaymentRequest[]): Promise<BillOutcome[]> {
  // The calls are passed as a function, so that none is made before batchCalls runs it.
  const { parts } = await batchCalls(() => requests.map(({ payment }) => billPayment(payment)), { showsResults: true });
  // Each payment awaits approval separately. If it's sent back, its maker can edit it in the form for a single bill.
  for (const [at, { status, answer }] of parts.entries()) {
    const { registration, paying } = requests[at]!;
    // The reference number is the key under which the entries are saved, so without one there is
    // nothing to save them by.
    if (status === 202 && answer?.status?.referenceNumber)
      saveEntries(answer.status.referenceNumber, "pay-bill", { registerBillerDetails: registration }, { paying });
  }
  // A payment without an answer is kept as it was sent, so that a failed one still appears with
  // its details and reason.
  return parts.map(({ status, answer, reason }, at) => ({
    request: { ...requests[at]!, payment: answer ? asTold(requests[at]!.payment, answer) : requests[at]!.payment },
    status,
    referenceNo: answer?.status?.referenceNumber,
    hostReferenceNo: answer?.externalReferenceId,
    failureReason: reason,
  }));
}

const reviewMultiple = ({ dashboard, params }: ComponentParams<Params>) => ({
  ...params,
  // Returns undefined because the status screen shows the results of the single payments, and
  // there is no common answer to show.
  async confirm() {
    const outcomes = await payAll(params.requests);
    await dashboard.loadComponent("multiple-bill-payments-status", { outcomes });
    return undefined;
  },
});

export default screen(reviewMultiple, ({ requests, confirm }) => (
  <Review
    transactionName={nls.header}
    banner={format(nls.review, { number: requests.length })}
    rows={requests.flatMap(({ payment, about }, at) => [
      { heading: format(nls.bill, { count: at + 1 }) },
      { label: nls.biller, value: about.biller.name },
      ...billRows(payment, about),
      { label: nls.valueDate, value: payment.paymentDate },
    ])}
    onConfirm={confirm}
  />
));
