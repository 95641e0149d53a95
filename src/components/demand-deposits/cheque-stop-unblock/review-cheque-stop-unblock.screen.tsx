import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import { nls } from "@/resources/nls/review-cheque-stop-unblock";
import { actions } from "./cheque-stop-unblock.screen";
import type { ChequeStopUnblock, StopRequest } from "./view-model";

export default reviewScreen<StopRequest, ChequeStopUnblock>((data, flow) => {
  const range = !!data.endChequeNumber;
  return (
    <Review
      transactionName={nls.header}
      banner={nls.common.reviewHeader}
      rows={[
        { label: nls.stopUnblockCheque.accountNumber, value: data.accountId },
        { label: nls.stopUnblockCheque.actionOnly, value: data.chequeInstructionType, options: actions },
        { label: nls.common.reason, value: data.reason },
        !range && { label: nls.chequeDetails.chequeNumber, value: data.startChequeNumber },
        range && { label: nls.common.from, value: data.startChequeNumber },
        range && { label: nls.common.to, value: data.endChequeNumber },
      ]}
      confirmation={{ successMessage: nls.confirmationMsg }}
      onConfirm={flow?.confirm}
    />
  );
});
