import { nls } from "@/extensions/resources/nls/transfer-casa";
import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import type { Transfer, TransferCasa } from "./view-model";

const { transferCASA: labels } = nls;

export default reviewScreen<Transfer, TransferCasa>((data, flow) => (
  <Review
    transactionName={labels.cardHeading}
    banner={labels.reviewHeaderMsg}
    submit={labels.confirm}
    rows={[
      { label: labels.accountNumber, value: data.accountId },
      { label: labels.accountType, value: data.accountType },
      { heading: labels.accTransferTo },
      { label: labels.city, value: data.city },
      { label: labels.branch, value: data.branch },
    ]}
    confirmation={{ successMessage: labels.confirmInfo }}
    onConfirm={flow?.confirm}
  />
));
