import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { ChequeBookDetails } from "./model";
import { nls } from "./texts";
import type { ChequeBookRequest } from "./view-model";

const { chequeBookRequest: labels, common } = nls;

export default reviewScreen<ChequeBookDetails & { accountName?: string }, ChequeBookRequest>(
  ({ chequeDeliveryDetailsDTO: { address }, ...data }, flow) => (
    <Review
      transactionName={labels.transactionName}
      banner={common.reviewHeader}
      rows={[
        { label: labels.accountNumber, value: data.accountId },
        { label: labels.name, value: data.accountName },
        { label: labels.chequeBookType, value: data.chequeBookTypeList[0]?.stockDescription },
        { label: labels.NumberOfLeaves, value: data.noOfChequeLeaves },
        { label: labels.NumberOfCheques, value: data.noOfChequeBooks },
        { label: labels.chequeBookTypeValue, value: data.personalizedTitle },
        { label: common.DeliveryLocation, value: [address.branchName, ...addressLines(address)] },
      ]}
      confirmation={{ successMessage: nls.confirmationMsg }}
      onConfirm={flow?.confirm}
    />
  ),
);
