/*
 * Shows the transfers that the bank has prepared, sends them together once the user confirms, and
 * then presents the outcome of each. `confirm` stores the outcomes in the view model, from which
 * the messages, the confirmation's details and the link to the status table all read.
 */
import { format } from "@/base-models/formatters";
import { countsOf } from "@/framework/elements/api/confirm-screen/outcome-texts";
import { valueAsText } from "@/framework/elements/api/display/value";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as outcomes } from "./multiple-payments-status.texts";
import { type ReadyTransfer, sendAll, type TransferOutcome } from "./ready-transfers";
import { nls } from "./review-multiple-payments.texts";
import { rowsOfTransfer } from "./rows";
import { statusOf } from "./status";
import { totalOf } from "./view-model";

interface Params {
  /**
   * Already prepared by the bank, and independent of later changes to the form.
   */
  transfers: readonly ReadyTransfer[];
}

const reviewMultiple = ({ params: { transfers } }: ComponentParams<Params>) =>
  viewModel({
    transfers,
    /** The outcome of each transfer, including those that await approval. */
    outcomes: [] as TransferOutcome[],
    // The outcomes are stored before the answer is returned, because the confirmation reads them.
    // If `sendAll` throws, they stay empty. The method is passed on as `vm.confirm` without its
    // object, so `this` depends on `viewModel` binding it.
    async confirm() {
      const { answer, outcomes } = await sendAll(transfers);
      this.outcomes = outcomes;
      return answer;
    },
  });

/** The review of all transfers, which are sent together. */
export default screen(reviewMultiple, (vm) => (
  <Review
    transactionName={nls.label.title}
    banner={format(nls.message.info, { number: vm.transfers.length })}
    rows={vm.transfers.flatMap((transfer, at) => [{ heading: format(nls.label.payee, { count: at + 1 }) }, ...rowsOfTransfer(transfer)])}
    onConfirm={vm.confirm}
    messages={(concluded) => {
      // No text of this screen's own here: both messages below say that transfers were initiated
      // successfully.
      if (concluded.status === "REJECT_BY_HOST") return undefined;
      // A single failed transfer is enough for the second text: 200 and 400 give the failure
      // message, 200 and 202 the one of success.
      return vm.outcomes.some(({ status }) => status >= 400) ? nls.message.failureMessage : nls.message.successMessage;
    }}
    atEachStatus
    confirmation={() => ({
      // E.g. “Completed: 1, Failed: 1”. The details below pair transfers and outcomes by position,
      // which works because `sendAll` keeps the order.
      statusMessages: () => countsOf(vm.outcomes.map(statusOf)),
      parts: vm.outcomes,
      confirmScreenDetails: vm.transfers.flatMap((transfer, at) => [
        { heading: format(nls.label.payee, { count: at + 1 }) },
        { label: outcomes.label.status, value: statusOf(vm.outcomes[at]!) },
        { label: outcomes.label.failureReason, value: vm.outcomes[at]!.failureReason },
        ...rowsOfTransfer(transfer),
      ]),
      actions: [
        {
          label: outcomes.header,
          onClick: ({ dashboard }) => dashboard.loadComponent("multiple-payments-status", { statuses: vm.outcomes }),
        },
      ],
    })}
  >
    <p>
      <strong>{format(nls.label.totalAmount, { totalAmount: valueAsText(totalOf(vm.transfers)) })}</strong>
    </p>
  </Review>
));
