import { format } from "@/base-models/formatters";
import { countsOf } from "@/framework/elements/api/confirm-screen/outcome-texts";
import { valueAsText } from "@/framework/elements/api/display/value";
import { Review } from "@/framework/elements/api/forms/review";
import { screenOf } from "@/framework/screen";
import { nls as outcomes } from "./multiple-payments-status.texts";
import { nls } from "./review-multiple-payments.texts";
import { rowsOfTransfer } from "./rows";
import { statusOf } from "./status";
import { type MultiplePayments, totalOf } from "./view-model";

/** All transfers of the set, which are sent at once. */
export default screenOf((vm: MultiplePayments) => (
  <Review
    transactionName={nls.label.title}
    banner={format(nls.message.info, { number: vm.saved.length })}
    rows={vm.saved.flatMap((transfer, at) => [{ heading: format(nls.label.payee, { count: at + 1 }) }, ...rowsOfTransfer(transfer)])}
    onConfirm={vm.confirm}
    messages={() => (vm.outcomes.some(({ status }) => status >= 400) ? nls.message.failureMessage : nls.message.successMessage)}
    inParts
    confirmation={() => ({
      statusMessages: () => countsOf(vm.outcomes.map(statusOf)),
      confirmScreenDetails: vm.saved.flatMap((transfer, at) => [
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
      <strong>{format(nls.label.totalAmount, { totalAmount: valueAsText(totalOf(vm.saved)) })}</strong>
    </p>
  </Review>
));
