import { nls } from "@/extensions/resources/nls/register-deregister";
import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import { choices, type OfflineOtp, type OfflineRequest } from "./view-model";

export default reviewScreen<OfflineRequest, OfflineOtp>(({ regderegvalue }, flow) => {
  const registers = regderegvalue === "Register";
  return (
    <Review
      transactionName={nls.headerName}
      banner={nls.reviewMessageParty}
      rows={[{ label: nls.labelreg, value: regderegvalue, options: choices }]}
      onConfirm={flow?.confirm}
      confirmation={({ referenceNumber, accountActivationCode, accountExpireDate, customerId }) => ({
        successMessage: registers ? `${nls.custIdMessage} ${nls.confirmMsg1}` : nls.deregConfirmMessage,
        confirmScreenDetails: [
          { label: nls.token, value: referenceNumber },
          registers && { label: nls.accountActivationCode, value: accountActivationCode },
          registers && { label: nls.accountExpireDate, value: accountExpireDate },
          registers && { label: nls.customerId, value: customerId },
        ],
      })}
    />
  );
});
